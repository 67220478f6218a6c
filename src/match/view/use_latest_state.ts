import { type RefObject, useEffect } from 'react'
import { ITimeService } from '#/core/contract/time_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useLaterService, useService } from '#/framework/vq/use_service.ts'
import { useSelected } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import type { LatestStates } from '#/match/live/latest_states.ts'
import {
  BasketballLatestStates,
  BasketballLiveService,
  FootballLatestStates,
  FootballLiveService,
} from '#/match/service/live_service_keys.ts'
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
  /** The live list lacks the match, and it may be running. So the servers must be asked how it stands. */
  readonly isInQuestion?: boolean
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

const noNews = new ValueSubject<void>()

/**
 * The latest known state of a match. The live list comes first, because the reply of the row may be old. If the list
 * lacks the match, the servers are asked for its state while `place` is in sight.
 */
export function useLatestState(told: ToldMatch, place?: RefObject<Element | null>): LatestState {
  const { sportsType = football, scheduleId, leagueId, matchTime } = told
  const isBasketball = sportsType === basketball
  const live = useLaterService<FootballLiveService | BasketballLiveService>(
    isBasketball ? BasketballLiveService : FootballLiveService,
  )
  const latestStates = useLaterService<LatestStates>(
    isBasketball ? BasketballLatestStates : FootballLatestStates,
  )

  function read(now: Date): CheckedState {
    const listed = live?.isWanted && scheduleId ? live.freshScheduleOf(scheduleId)?.match : undefined
    if (listed) {
      const silence = live?.standsStillSince.value
      const isOutdated = silence && Date.now() - silence.getTime() >= outdatedAfterMs
      return { ...stateOf(sportsType, listed.status, listed), isOutdated: isOutdated && listed.status > 0 }
    }
    const toldNow = toldState(sportsType, told, now)
    if (isOver(toldNow.matchState ?? notStarted)) return toldNow
    const asked = scheduleId ? latestStates?.get(scheduleId) : undefined
    const state = asked?.state ? stateOf(sportsType, asked.state.status, asked.state) : toldNow
    const isSilent = (asked?.unansweredSince?.ageMs ?? 0) >= outdatedAfterMs
    return {
      ...state,
      isInQuestion: mayRun(state, matchTime, now),
      isOutdated: isSilent && (state.matchState ?? notStarted) > 0,
    }
  }
  // As a text, the state can be compared with the one before.
  const readText = (now: Date) => JSON.stringify(read(now))
  const time = useService(ITimeService)
  // What has become known shows at once, not only with the next second.
  useSelected(latestStates?.news ?? noNews, () => readText(time.now()))
  const checked: CheckedState = JSON.parse(useClock(readText))
  const { matchState, score, isInQuestion, isOutdated } = checked
  useWatchInSight(place, latestStates, isInQuestion ? scheduleId : undefined)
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
