/*
 * Shows the line-up tab, from the requests down to the sections on the page. A bloc holds the
 * official and the predicted request and the line-up made from them, and the view subscribes to
 * each. While a reply is still awaited, a placeholder with a retry stands beside whatever is
 * already known. The line-up is then split into starters, substitutes, missing players and last
 * ratings, and a section appears only if either team has players for it. The same selector
 * functions decide whether a section exists and what it lists.
 */
import type { ReactNode } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Empty, HasContent } from '#/framework/vq/empty_state.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import type { LiveRequest } from '#/match_detail/live/live_request.ts'
import { useLiveRequests } from '#/match_detail/live/use_live_requests.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { footballLineupTexts } from '#/match_detail_football/intl/football_lineup_texts.ts'
import { LineupBloc } from '#/match_detail_football/lineup/lineup_bloc.ts'
import {
  type LineupDetailsModel,
  LineupPlayerKind,
  type LineupTeamDetailsModel,
} from '#/match_detail_football/lineup/lineup_details_model.ts'
import {
  hasFormation,
  LineupFormationWidget,
} from '#/match_detail_football/lineup/lineup_formation_widget.tsx'
import { hasAny, PlayerColumns, type PlayersOf } from '#/match_detail_football/lineup/player_columns.tsx'
import { FootballLiveRemote } from '#/match_detail_football/service/football_live_remote.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import styles from './lineup_view.module.css'

/**
 * These four selectors are the sections of the tab. The check for an empty tab and `Lineup` both
 * use them, so a new section has to be added in both places, or the tab could be called empty
 * while it has content.
 */
const starters: PlayersOf = ({ regularPlayers }) => regularPlayers
const substitutes: PlayersOf = ({ backupPlayers }) => backupPlayers
const missing: PlayersOf = ({ unavailablePlayers }) => unavailablePlayers
const lastRatings: PlayersOf = ({ lastMatchRatings }) => lastMatchRatings

/** The tab with the line-ups: the players, those who can't play, and the ratings in the last match. */
export function LineupView() {
  const { matchId, header } = useMatchPage<MatchBaseModel>()
  const bloc = useBloc(
    (it) => new LineupBloc(it, new FootballLiveRemote(HttpService.createHttpClient(it)), matchId, header),
  )
  const { maDeFoLineupEmpty } = useTexts(footballLineupTexts)
  const state = useLiveRequests(bloc.live)
  // Stays false while the official request is in any state other than having content, a failure
  // included. Its placeholder then remains, with the retry.
  const hasOfficialReply = useSubject(bloc.official.state) instanceof HasContent
  const isPredictedAwaited = useSubject(bloc.isPredictedAwaited)
  const lineup = useSubject(bloc.lineup)
  // The tab counts as empty only once nothing more is awaited: there is a line-up, the official
  // reply has come, no prediction is due and none of the four selections has a player. Dropping
  // one of the conditions would show the empty text while content could still arrive.
  const isEmpty =
    lineup &&
    hasOfficialReply &&
    !isPredictedAwaited &&
    ![starters, substitutes, missing, lastRatings].some((playersOf) => hasAny(lineup, playersOf))
  // The empty state replaces the state of the requests, which would otherwise report success with
  // nothing below it. The prediction's placeholder stands above the line-up and the official one
  // below it.
  return (
    <EasyRefresh
      state={isEmpty ? new Empty(maDeFoLineupEmpty) : state}
      source={bloc.live}
      onRefresh={() => bloc.live.refresh()}
    >
      <div className={styles.lineup}>
        {isPredictedAwaited && <Awaited request={bloc.predicted} />}
        {lineup && <Lineup lineup={lineup} />}
        {!hasOfficialReply && <Awaited request={bloc.official} />}
      </div>
    </EasyRefresh>
  )
}

/** Stands in for content until its request is answered. */
const Awaited = <T,>({ request }: { request: LiveRequest<T> }) => (
  <EmptyLayout state={useSubject(request.state)} layoutHeight={160} onRetry={() => request.renew()} />
)

/**
 * The sections of a line-up that has arrived. Each one checks both teams together, so a team
 * without players still gets its column when the other has some.
 */
function Lineup({ lineup }: { lineup: LineupDetailsModel }) {
  const texts = useTexts(footballLineupTexts)
  // The groups of missing players, in the order shown. The last pair takes those whose reason is
  // unknown, and it has no heading. A kind without a pair here would leave its players out of
  // every group.
  const reasons = [
    [LineupPlayerKind.injury, texts.maDeFoAnalysisInjurySubTitleOfInjury],
    [LineupPlayerKind.suspension, texts.maDeFoAnalysisInjurySubTitleOfStop],
    [undefined, undefined],
  ] as const
  return (
    <>
      {hasAny(lineup, starters) && (
        <Part title={lineup.isPredicted ? texts.maDeFoLineupPredicted : texts.maDeFoLineupOfficial}>
          <Starters lineup={lineup} />
        </Part>
      )}
      {hasAny(lineup, substitutes) && (
        <Part title={texts.maDeFoLineupSubstitutes}>
          <TeamNames {...lineup} />
          <PlayerColumns lineup={lineup} playersOf={substitutes} />
        </Part>
      )}
      {hasAny(lineup, missing) && (
        <Part title={texts.maDeFoAnalysisInjuryTitle}>
          <TeamNames {...lineup} />
          {reasons.map(([kind, title]) => {
            // Compares strictly, so undefined matches just the players without a kind. A player of
            // kind 4 lands under injuries, one of kind 5 under suspensions.
            const playersOf: PlayersOf = (team) => missing(team).filter((player) => player.kind === kind)
            if (!hasAny(lineup, playersOf)) return null
            // The kinds are 4 and 5, so 0 is free as the key of the group without a kind.
            return (
              <div key={kind ?? 0} className={styles.group}>
                {title && <h3 className={styles.reason}>{title}</h3>}
                <PlayerColumns lineup={lineup} playersOf={playersOf} />
              </div>
            )
          })}
        </Part>
      )}
      {hasAny(lineup, lastRatings) && (
        <Part title={texts.maDeFoLineupLastMatchRating}>
          <TeamNames {...lineup} />
          <PlayerColumns lineup={lineup} playersOf={lastRatings} />
        </Part>
      )}
    </>
  )
}

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className={styles.part}>
    <SectionHeader>
      <h2 className={styles.title}>{title}</h2>
    </SectionHeader>
    {children}
  </section>
)

/** The names of both teams, above the columns with their players. */
const TeamNames = ({ homeTeam, awayTeam }: LineupDetailsModel) => (
  <div className={styles.names}>
    <span>{homeTeam.teamName}</span>
    <span>{awayTeam.teamName}</span>
  </div>
)

/**
 * Chooses between the pitch and plain columns for the starting players.
 */
function Starters({ lineup }: { lineup: LineupDetailsModel }) {
  const { homeTeam, awayTeam } = lineup
  // Both teams have to be fit for the pitch, as they share it. A team without starters doesn't
  // stand in the way, but one whose players all lack a place sends both teams to the columns. One
  // known place is enough for a team, since the pitch puts the others in front of the goal.
  const hasPitch = [homeTeam, awayTeam].every((team) => starters(team).length === 0 || hasFormation(team))
  if (!hasPitch) return <PlayerColumns lineup={lineup} playersOf={starters} head={TeamHead} />
  // The away team's head comes below the pitch because its goal is at the bottom.
  return (
    <>
      <TeamHead {...homeTeam} />
      <LineupFormationWidget homeTeam={homeTeam} awayTeam={awayTeam} />
      <TeamHead {...awayTeam} />
    </>
  )
}

/**
 * The formation and the coach are left out when unknown. The name is shown even if it is empty.
 */
function TeamHead({ teamName, formation, coachName }: LineupTeamDetailsModel) {
  const { maDeTeamHomepageCoach } = useTexts(teamTexts)
  return (
    <div className={styles.head}>
      <strong className={styles.team}>{teamName}</strong>
      {formation && <span>{formation}</span>}
      {coachName && <span>{`${maDeTeamHomepageCoach} ${coachName}`}</span>}
    </div>
  )
}
