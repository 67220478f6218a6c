/*
 * Draws the header of a basketball match in its full and folded forms, along with the league's
 * line. Both scoreboards take the teams from useBasketballTeams and the scores from the header,
 * and lay them out with the components that the sports share. BasketballMatchState supplies the
 * middle text to both, so the period and the clock read the same in either form.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { FoldedScore } from '#/match_detail/scoreboard/folded_score.tsx'
import { LeagueLine } from '#/match_detail/scoreboard/league_line.tsx'
import { Scoreboard } from '#/match_detail/scoreboard/scoreboard.tsx'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { halfTimeScore } from '#/match_detail_basketball/header/half_time_score.ts'
import { useBasketballTeams } from '#/match_detail_basketball/header/use_basketball_teams.ts'
import { basketballPageTexts } from '#/match_detail_basketball/intl/basketball_page_texts.ts'
import { MatchDatabaseBasketballDetailMain } from '#/pages/match_database_basketball.ts'
import styles from './basketball_scoreboard.module.css'

interface Props {
  header: BasketballMatchDetailHeaderModel
}

export function BasketballScoreboard({ header }: Props) {
  const { maDeBaHomeFlag, maDeBaAwayFlag } = useTexts(basketballPageTexts)
  const { status, homeTeam, awayTeam, matchTime } = header
  // Before the start the state is false, which renders nothing, and the Scoreboard is left to fill
  // the middle. The half-time score is undefined until the second half has begun.
  return (
    <Scoreboard
      {...useBasketballTeams(header)}
      marks={[maDeBaHomeFlag, maDeBaAwayFlag]}
      homeScore={homeTeam.score}
      awayScore={awayTeam.score}
      color={BasketballMatchStatusHelper.color(status, 'white')}
      state={status !== BasketballMatchStatus.notStarted && <BasketballMatchState header={header} />}
      halfTimeScore={halfTimeScore(header)}
      matchTime={matchTime}
    />
  )
}

/**
 * Unlike the full board it passes its own VS before the start. It leaves out the half-time score
 * and the match time.
 */
export const BasketballFoldedScore = ({ header }: Props) => (
  <FoldedScore
    {...useBasketballTeams(header)}
    homeScore={header.homeTeam.score}
    awayScore={header.awayTeam.score}
    state={
      header.status === BasketballMatchStatus.notStarted ? 'VS' : <BasketballMatchState header={header} />
    }
  />
)

/**
 * The line gets a page to open only if the league has a table. Without one the page is undefined,
 * as for a header made from the live list.
 */
export function BasketballLeagueTitle({ header: { leagueId, leagueName, qualifyName, isHavePoint } }: Props) {
  const page = isHavePoint ? new MatchDatabaseBasketballDetailMain({ leagueId }) : undefined
  return <LeagueLine name={leagueName} round={qualifyName} page={page} />
}

/** The quarter, with the time left below it while it is played. */
export function BasketballMatchState({ header: { status, leagueId, remainTime } }: Props) {
  // The clock needs both a running period and a time. At half-time a leftover 04:12 stays hidden
  // because the status isn't a playing one, and a missing or empty time adds no span during play.
  // The league's id goes into the description along with the status.
  const texts = useTexts(basketballTexts)
  return (
    <>
      {BasketballMatchStatusHelper.description(texts, status, leagueId)}
      {BasketballMatchStatusHelper.isPlaying(status) && remainTime && (
        <span className={styles.clock}>{remainTime}</span>
      )}
    </>
  )
}
