/*
 * Draws the header of a football match as a full scoreboard, a folded score or a league title, all
 * from one MatchBaseModel. Both score views spread the result of useFootballTeams into their props
 * as home and away. Both also leave the clock or status word to FootballStage, but each decides
 * for itself what a match that hasn't started shows. Corners and cards appear only in the folded
 * view, and they depend on the same score test as the half-time result.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { MatchPastimeHelper } from '#/match/helper/match_pastime_helper.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { PassingMinute } from '#/match/view/passing_minute.tsx'
import { FoldedScore } from '#/match_detail/scoreboard/folded_score.tsx'
import { LeagueLine } from '#/match_detail/scoreboard/league_line.tsx'
import { Scoreboard } from '#/match_detail/scoreboard/scoreboard.tsx'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { useFootballTeams } from '#/match_detail_football/header/use_football_teams.ts'
import { footballPageTexts } from '#/match_detail_football/intl/football_page_texts.ts'
import { cornerFlag } from '#/match_detail_football/view/corner_flag.tsx'
import { MatchDatabaseFootballDetailMain } from '#/pages/match_database_football.ts'
import styles from './football_scoreboard.module.css'

const { notStarted, firstHalf, secondHalf } = FootballMatchStatus

interface Props {
  header: MatchBaseModel
}

/** A match has a score only once it has begun. */
const hasScore = ({ homeScore }: MatchBaseModel) => homeScore !== undefined

/**
 * The optional parts drop out by falsy values: the state is false before the start, an added time
 * of 0 is hidden like a missing one, and the note needs text in at least one of its two fields.
 */
export function FootballScoreboard({ header }: Props) {
  const texts = useTexts(footballPageTexts)
  // The dashes replace only undefined, so a real 0 stays: a home half score of 0 with no away
  // value gives "(0:-)".
  const { matchStatus, homeHalfScore = '-', awayHalfScore = '-', addedTime } = header
  const { extraInfoFirst, extraInfoSecond } = header
  return (
    <Scoreboard
      {...useFootballTeams(header)}
      homeScore={header.homeScore}
      awayScore={header.awayScore}
      color={FootballMatchStatusHelper.color(matchStatus, 'white')}
      state={matchStatus !== notStarted && <FootballStage header={header} />}
      // Shown from the beginning, with dashes, so that the header keeps its height.
      halfTimeScore={hasScore(header) ? `(${homeHalfScore}:${awayHalfScore})` : undefined}
      matchTime={header.matchTime}
      addedTime={
        addedTime ? (
          <span>
            {texts.maDeFoMatchDetailAddedTimeLabel}
            <span className={styles.minutes}>{addedTime}'</span>
          </span>
        ) : undefined
      }
      note={
        (extraInfoFirst?.trim() || extraInfoSecond?.trim()) && (
          <>
            <span>{extraInfoFirst}</span>
            <span>{extraInfoSecond}</span>
          </>
        )
      }
    />
  )
}

/**
 * Unlike the full scoreboard, which leaves the state out before the start, this puts "VS" there.
 * The figures wait for a score, not for a status.
 */
export const FootballFoldedScore = ({ header }: Props) => (
  <FoldedScore
    {...useFootballTeams(header)}
    homeScore={header.homeScore}
    awayScore={header.awayScore}
    state={header.matchStatus === notStarted ? 'VS' : <FootballStage header={header} />}
    homeFigures={hasScore(header) && <Figures header={header} side="home" />}
    awayFigures={hasScore(header) && <Figures header={header} side="away" />}
  />
)

export function FootballLeagueTitle({
  header: { leagueId, leagueName, leagueSuffix, isLeagueLinked },
}: Props) {
  // The title stays plain text unless the header says that the league has a page. Headers built by
  // fromListed set this to false.
  const page = isLeagueLinked ? new MatchDatabaseFootballDetailMain({ leagueId }) : undefined
  return <LeagueLine name={leagueName} round={leagueSuffix} page={page} />
}

/** The minute of a running match, or the word for its status. */
export function FootballStage({ header: { matchStatus, halfStartTime } }: Props) {
  const texts = useTexts(footballTexts)
  // Taken off the helper, these two functions run without it as `this`, so they must not rely on
  // it.
  const { firstHalfPasTimeText, secondHalfPasTimeText } = MatchPastimeHelper
  // The callback gets the current time from PassingMinute, so the minute can be worked out again
  // without a new header.
  if (matchStatus === firstHalf)
    return <PassingMinute read={(now) => firstHalfPasTimeText(now, halfStartTime)} />
  // The start time is that of the present half, not the kick-off, so the second half needs its own
  // function to count on from the first.
  if (matchStatus === secondHalf)
    return <PassingMinute read={(now) => secondHalfPasTimeText(now, halfStartTime)} />
  // Every status other than the two halves ends here, as a word without a clock.
  return (
    <span style={{ color: FootballMatchStatusHelper.color(matchStatus) }}>
      {FootballMatchStatusHelper.description(texts, matchStatus)}
    </span>
  )
}

/** The corners and cards of one side. The corners are farthest from the score. */
function Figures({ header, side }: Props & { side: 'home' | 'away' }) {
  const texts = useTexts(footballPageTexts)
  // The key is built from the side, so "home" reads homeCorners. Fields of the model must keep
  // this naming. A missing count becomes 0, so a header from the live list shows zeros once it has
  // a score.
  const corners = header[`${side}Corners`] ?? 0
  const yellowCards = header[`${side}YellowCards`] ?? 0
  const redCards = header[`${side}RedCards`] ?? 0
  // The icons say nothing to a screen reader, so this becomes the label of the whole group, after
  // the team's name. In English it reads, for example, "Corners 5, Yellow card 2, Red card 0".
  const words = `${texts.corners} ${corners}, ${texts.yellowCard} ${yellowCards}, ${texts.redCard} ${redCards}`
  return (
    <span
      className={styles.figures}
      data-side={side}
      role="img"
      aria-label={`${header[`${side}Name`]}: ${words}`}
    >
      <span className={styles.figure}>
        <svg width="9" height="10" aria-hidden="true">
          {cornerFlag}
        </svg>
        {corners}
      </span>
      <span className={styles.figure}>
        <i className={styles.card} data-kind="yellow" />
        {yellowCards}
      </span>
      <span className={styles.figure}>
        <i className={styles.card} data-kind="red" />
        {redCards}
      </span>
    </span>
  )
}
