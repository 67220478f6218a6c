import { type RefObject, useEffect } from 'react'
import { SportsType } from '#/core/type/sports_type.ts'
import { useLaterService } from '#/framework/vq/use_service.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import type { LatestStates } from '#/match/live/latest_states.ts'
import { BasketballLatestStates, FootballLatestStates } from '#/match/service/live_service_keys.ts'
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

interface CheckedState extends State {
  /** The match may be running, so its state must be kept up to date while it is in sight. */
  readonly mayRun?: boolean
  /** The match was running, but since then the servers have been silent for too long. */
  readonly isOutdated?: boolean
}

export interface LatestState extends State {
  /** Whether the match has started, even if nobody knows how it stands now. */
  readonly hasBegun: boolean
  /** The state in a word. Absent before the kick-off. */
  readonly status?: { readonly text: string; readonly color?: string }
}

const { football, basketball } = SportsType
/** Both sports use the same codes for these states. */
const { notStarted, end } = FootballMatchStatus

/** From the announced kick-off, so it includes a late start. */
const longestMatchMs = 4 * 60 * 60 * 1000
/** Two minutes, and some time for the answer to the last request. */
const outdatedAfterMs = 125_000

/**
 * The latest known state of a match, because the reply of the row may be old. While `place` is in sight, it is kept up
 * to date.
 */
export function useLatestState(told: ToldMatch, place?: RefObject<Element | null>): LatestState {
  const { sportsType = football, scheduleId, leagueId, matchTime } = told
  const latestStates = useLaterService<LatestStates>(
    sportsType === basketball ? BasketballLatestStates : FootballLatestStates,
  )

  function read(now: Date): CheckedState {
    const toldNow = toldState(sportsType, told, now)
    const known = scheduleId ? latestStates?.get(scheduleId) : undefined
    // What else is known may be from before the end. Only the open list is certainly newer.
    if (isOver(toldNow.matchState ?? notStarted) && !known?.isListed) return toldNow
    const state = known?.state ? stateOf(sportsType, known.state.status, known.state) : toldNow
    const isSilent = (known?.unansweredSince?.ageMs ?? 0) >= outdatedAfterMs
    return {
      ...state,
      mayRun: mayRun(state, matchTime, now),
      isOutdated: isSilent && (state.matchState ?? notStarted) > 0,
    }
  }
  // As a text, the state can be compared with the one before.
  const checked: CheckedState = JSON.parse(useClock((now) => JSON.stringify(read(now)), latestStates?.news))
  const { matchState, score, isOutdated } = checked
  useWatchInSight(place, latestStates, checked.mayRun ? scheduleId : undefined)
  const status = useMatchStatus({ sportsType, matchState, leagueId })
  const hasBegun = Boolean(matchState)
  return isOutdated ? { hasBegun } : { matchState, score, hasBegun, status }
}

/** Without a match id, it watches nothing and costs nothing. */
function useWatchInSight(
  place: RefObject<Element | null> | undefined,
  latestStates: LatestStates | undefined,
  matchId: number | undefined,
): void {
  const isPageVisible = useIsPageVisible()
  useEffect(() => {
    if (!place?.current || !latestStates || !matchId || !isPageVisible) return
    let stopWatching: (() => void) | undefined
    const observer = new IntersectionObserver((changes) => {
      stopWatching?.()
      stopWatching = changes.at(-1)!.isIntersecting ? latestStates.watch(matchId) : undefined
    })
    observer.observe(place.current)
    return () => {
      observer.disconnect()
      stopWatching?.()
    }
  }, [place, latestStates, matchId, isPageVisible])
}

function mayRun({ matchState = notStarted }: State, matchTime: Date | undefined, now: Date): boolean {
  if (matchState !== notStarted) return matchState > 0
  // Without a time, it may begin at any moment.
  if (!matchTime) return true
  const age = now.getTime() - matchTime.getTime()
  return age >= 0 && age < longestMatchMs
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
