import { filter, firstValueFrom, merge, race, type Subscription, timer } from 'rxjs'
import type { IdModel } from '#/core/contract/id_model.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import type { LiveService } from '#/match/live/live_service.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { IScheduleRemoteService } from '#/match/service/schedule_remote_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'

/** How often the rows in sight are checked for matches that are due. */
const checkMs = 1000
const intervalMs = 60_000
/** The pause after a request without an answer. */
const retryMs = 10_000
/** The rows of a page come into sight one after another. They share a request. */
const gatherMs = 200
/** By then the request for the open list has been answered or given up. */
const longestListWaitMs = 15_000
/** After this many answers without a match, the server doesn't know it, and it is no longer asked for. */
const answersUntilUnknown = 2

type MatchState = Pick<MatchModel, 'status' | 'homeScore' | 'awayScore'>

interface KnownState {
  /** The newest that is known. */
  state?: MatchState
  /** When the match was last known to stand like that. */
  stateTime?: Moment
  /** Since when no answer has told about the match while it was in sight. Absent after an answer. */
  unansweredSince?: Moment
  /** Whether the open list keeps the match up to date. */
  isListed?: boolean
}

interface KnownMatch extends KnownState {
  /** How many rows in sight show it. */
  rows: number
  /** When it was last asked for, by these rows or by the page of the match. */
  lastRequest?: Moment
  answersWithoutIt: number
}

interface LatestStatesOptions<S extends SportSchedule> {
  liveService: Pick<
    LiveService<S['match'], S, IdModel, unknown, number>,
    | 'isWanted'
    | 'scheduleListController'
    | 'liveEventListController'
    | 'freshScheduleOf'
    | 'freshTimeOf'
    | 'standsStillSince'
  >
  remoteService: IScheduleRemoteService<S>
  logger: ILogger
}

/**
 * Knows how the matches of one sport stand. The live list and the pages of matches tell it. Those in sight that the open
 * list lacks are asked for by their ids, in one request for all rows: at once, and then once a minute. Loading another
 * live list would take ten times as much data, and its changes would alert the user to a sport that isn't shown.
 */
export class LatestStates<S extends SportSchedule = SportSchedule> implements IDispose {
  /** Emits whenever the state of any match may have become known, by an answer or by the live list. */
  readonly news = new ValueSubject<void>()
  private readonly options: LatestStatesOptions<S>
  private readonly requests: Loop
  private readonly matches = new Map<number, KnownMatch>()
  private readonly subscription: Subscription
  /** Whether the last request got no answer. */
  private hasFailed = false

  constructor(options: LatestStatesOptions<S>) {
    this.options = options
    this.requests = new Loop(
      options.logger,
      () => (this.hasFailed ? retryMs : checkMs),
      () => this.ask(),
    )
    const { scheduleListController, liveEventListController } = options.liveService
    this.subscription = merge(scheduleListController, liveEventListController).subscribe(() => {
      for (const id of this.matches.keys()) this.keep(id)
      this.news.next()
    })
  }

  /** How the match stands. The newest state counts, no matter where it came from. */
  get(matchId: number): Readonly<KnownState> | undefined {
    const { liveService } = this.options
    const { isWanted } = liveService
    const match = this.matches.get(matchId)
    const listed = liveService.freshScheduleOf(matchId)
    const listTime = liveService.freshTimeOf(matchId)
    if (!listed || !listTime || (match?.stateTime && listTime.isBefore(match.stateTime))) return match
    // If no row has shown the match, the reply of the first one may be newer than a list that was closed some time ago.
    if (!isWanted && listTime.ageMs >= 2 * intervalMs) return match
    const unansweredSince = isWanted ? liveService.standsStillSince.value && listTime : match?.unansweredSince
    return { state: listed.match, stateTime: listTime, unansweredSince, isListed: isWanted }
  }

  /** Takes over an answer of the servers, unless a newer one is known. `time` is when it was requested. */
  tell(matchId: number, { status, homeScore, awayScore }: MatchState, time = new Moment()): void {
    const match = this.keep(matchId)
    if (match.stateTime && time.isBefore(match.stateTime)) return
    match.state = { status, homeScore, awayScore }
    match.stateTime = match.lastRequest = time
    match.unansweredSince = undefined
  }

  /** Call this when a row with the match comes into sight, and the returned function when it leaves. */
  watch(matchId: number): () => void {
    const match = this.keep(matchId)
    match.rows++
    if (this.isDue(match)) this.requests.wake()
    return () => {
      match.rows--
    }
  }

  dispose(): void {
    this.requests.dispose()
    this.subscription.unsubscribe()
  }

  private async ask(): Promise<void> {
    if (!this.missing.some(([, match]) => this.isDue(match))) return
    await wait(gatherMs)
    await this.waitForOpenList()
    const missing = this.missing
    if (missing.length === 0) return
    const requestTime = new Moment()
    for (const [id] of missing) {
      const match = this.keep(id)
      // A longer gap means that the match was out of sight.
      const wasInSight = match.stateTime && match.stateTime.ageMs < 2 * intervalMs
      match.unansweredSince ??= wasInSight ? match.stateTime : requestTime
      match.lastRequest = requestTime
    }
    // States and scores are the same in all languages, and the server doesn't know every language.
    const result = await this.options.remoteService.getScheduleList(
      LanguageType.mandarin,
      missing.map(([id]) => id),
    )
    this.hasFailed = !(result instanceof Success)
    if (!(result instanceof Success)) return
    const answers = new Map(result.data.schedules.map(({ match }) => [match.id, match]))
    for (const [id, match] of missing) {
      const answer = answers.get(id)
      match.answersWithoutIt = answer ? 0 : match.answersWithoutIt + 1
      if (answer) this.tell(id, answer, requestTime)
    }
    this.news.next()
  }

  /** Keeps what is known now, because the next list may lack the match. */
  private keep(matchId: number): KnownMatch {
    const match = this.matches.get(matchId) ?? { rows: 0, answersWithoutIt: 0 }
    this.matches.set(matchId, match)
    return Object.assign(match, this.get(matchId), { isListed: false })
  }

  /** The matches in sight that the live service doesn't keep up to date. */
  private get missing(): [id: number, match: KnownMatch][] {
    return [...this.matches].filter(
      ([id, match]) => match.rows > 0 && !isUnknown(match) && !this.get(id)?.isListed,
    )
  }

  private isDue(match: KnownMatch): boolean {
    const pauseMs = this.hasFailed ? retryMs : intervalMs
    return !isUnknown(match) && (!match.lastRequest || match.lastRequest.ageMs >= pauseMs)
  }

  private async waitForOpenList(): Promise<void> {
    const { isWanted, scheduleListController } = this.options.liveService
    if (!isWanted || scheduleListController.value) return
    await firstValueFrom(race(scheduleListController.pipe(filter(Boolean)), timer(longestListWaitMs)))
  }
}

const isUnknown = ({ answersWithoutIt }: KnownMatch) => answersWithoutIt >= answersUntilUnknown
