import { SportsType } from '#/core/type/sports_type.ts'
import { useLaterService } from '#/framework/vq/use_service.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import { BasketballLiveService, FootballLiveService } from '#/match/service/live_service_keys.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { useMatchStatus } from '#/match/view/use_match_status.ts'
import { useClock } from '#/ui/view_kit/text/use_clock.ts'

/** What a list's reply tells of a match. What it doesn't tell is absent. */
export interface ToldMatch {
  readonly sportsType?: SportsType
  readonly scheduleId?: number
  readonly leagueId?: number
  readonly matchTime?: Date
  readonly matchState?: number
  readonly homeScore?: number
  readonly awayScore?: number
}

interface State {
  /** Absent where nobody knows whether the match runs. */
  readonly matchState?: number
  /** Absent until somebody has told it. */
  readonly score?: string
}

export interface LatestState extends State {
  /** The state in a word. Absent before the start. */
  readonly status?: { readonly text: string; readonly color?: string }
}

const { football, basketball } = SportsType
/** The same codes in both sports. */
const { notStarted, end } = FootballMatchStatus

/** How a match stands now. The live list knows best: the reply that a row shows may be old. */
export function useLatestState(told: ToldMatch): LatestState {
  const { sportsType = football, scheduleId, leagueId } = told
  const live = useLaterService<FootballLiveService | BasketballLiveService>(
    sportsType === basketball ? BasketballLiveService : FootballLiveService,
  )
  function read(now: Date): State {
    const match = live?.isWanted && scheduleId !== undefined ? live.scheduleOf(scheduleId)?.match : undefined
    return match ? stateOf(sportsType, match.status, match) : toldState(sportsType, told, now)
  }
  const matchState = useClock((now) => read(now).matchState)
  const score = useClock((now) => read(now).score)
  return { matchState, score, status: useMatchStatus({ sportsType, matchState, leagueId }) }
}

function toldState(sportsType: SportsType, told: ToldMatch, now: Date): State {
  const { matchTime, matchState, homeScore } = told
  // Some replies have no state, and a score only of matches that are over.
  if (matchState === undefined && homeScore !== undefined) return stateOf(sportsType, end, told)
  if (matchState) return stateOf(sportsType, matchState, told)
  // The reply may be older than the start.
  const isToCome = matchTime ? now < matchTime : matchState === notStarted
  return { matchState: isToCome ? notStarted : undefined }
}

function stateOf(
  sportsType: SportsType,
  matchState: number,
  { homeScore, awayScore }: Pick<ToldMatch, 'homeScore' | 'awayScore'>,
): State {
  const isTold = hasScore(sportsType, matchState) && homeScore !== undefined && awayScore !== undefined
  return { matchState, score: isTold ? `${homeScore}:${awayScore}` : undefined }
}
