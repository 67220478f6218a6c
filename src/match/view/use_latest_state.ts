import { SportsType } from '#/core/type/sports_type.ts'
import { useLaterService } from '#/framework/vq/use_service.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import { BasketballLiveService, FootballLiveService } from '#/match/service/live_service_keys.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { useMatchStatus } from '#/match/view/use_match_status.ts'
import { useClock } from '#/ui/view_kit/text/use_clock.ts'

/** A match as the reply of a list describes it. Values that the reply doesn't tell are absent. */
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
  /** Absent if it is unknown whether the match has started. */
  readonly matchState?: number
  /** Such as "2:1". Absent if it is unknown. */
  readonly score?: string
}

export interface LatestState extends State {
  /** The state in a word. Absent before the kick-off. */
  readonly status?: { readonly text: string; readonly color?: string }
}

const { football, basketball } = SportsType
/** Both sports use the same codes for these states. */
const { notStarted, end } = FootballMatchStatus

/** The latest known state of a match. The live service comes first, because the reply of the row may be old. */
export function useLatestState(told: ToldMatch): LatestState {
  const { sportsType = football, scheduleId, leagueId } = told
  const live = useLaterService<FootballLiveService | BasketballLiveService>(
    sportsType === basketball ? BasketballLiveService : FootballLiveService,
  )
  function read(now: Date): State {
    const match =
      live?.isWanted && scheduleId !== undefined ? live.freshScheduleOf(scheduleId)?.match : undefined
    return match ? stateOf(sportsType, match.status, match) : toldState(sportsType, told, now)
  }
  const matchState = useClock((now) => read(now).matchState)
  const score = useClock((now) => read(now).score)
  return { matchState, score, status: useMatchStatus({ sportsType, matchState, leagueId }) }
}

function toldState(sportsType: SportsType, told: ToldMatch, now: Date): State {
  const { matchTime, matchState, homeScore } = told
  // A reply without states only has the scores of matches that have ended.
  if (matchState === undefined && homeScore !== undefined) return stateOf(sportsType, end, told)
  if (matchState) return stateOf(sportsType, matchState, told)
  // The reply may be older than the kick-off. After that time, "not started" is no longer certain.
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
