import { filter, firstValueFrom, race, type Subscription, timer } from 'rxjs'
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

const intervalMs = 60_000
/** The pause after a request without an answer. */
const retryMs = 10_000
/** The rows of a page come into sight one after another. They share a request. */
const gatherMs = 200
/** By then the request for the open list has been answered or given up. */
const longestListWaitMs = 15_000
/** After this many answers without a match, the server doesn't know it, and it is no longer asked for. */
const answersUntilUnknown = 2

interface WatchedMatch {
  /** How many rows in sight show it. */
  rows: number
  /** As the last answer told it. */
  state?: Pick<MatchModel, 'status' | 'homeScore' | 'awayScore'>
  /** When that answer was requested. */
  stateTime?: Moment
  lastRequest?: Moment
  /** Since when no answer has told about the match while it was in sight. Absent after an answer. */
  unansweredSince?: Moment
  answersWithoutIt: number
}

interface LatestStatesOptions<S extends SportSchedule> {
  liveService: Pick<
    LiveService<S['match'], S, IdModel, unknown, number>,
    'isWanted' | 'scheduleListController' | 'freshScheduleOf' | 'lastFreshTime'
  >
  remoteService: IScheduleRemoteService<S>
  logger: ILogger
}

/**
 * The states of one sport's matches that the open live list lacks. They are asked for by their ids, in one request for
 * all rows in sight: at once, and then once a minute. Loading another live list would take ten times as much data, and
 * its changes would alert the user to a sport that isn't shown.
 */
export class LatestStates<S extends SportSchedule = SportSchedule> implements IDispose {
  /** Emits whenever the state of any match may have become known, by an answer or by the live list. */
  readonly news = new ValueSubject<void>()
  private readonly options: LatestStatesOptions<S>
  private readonly requests: Loop
  private readonly matches = new Map<number, WatchedMatch>()
  private readonly subscription: Subscription
  private pauseMs = intervalMs

  constructor(options: LatestStatesOptions<S>) {
    this.options = options
    this.requests = new Loop(
      options.logger,
      () => this.pauseMs,
      () => this.ask(),
    )
    this.subscription = options.liveService.scheduleListController.subscribe(() => this.news.next())
  }

  get(matchId: number): Readonly<Pick<WatchedMatch, 'state' | 'unansweredSince'>> | undefined {
    const match = this.matches.get(matchId)
    const { liveService } = this.options
    const listed = liveService.freshScheduleOf(matchId)
    const listTime = liveService.lastFreshTime
    if (!listed || !listTime) return match
    // A goal that the live list has shown must not vanish when the list of the other sport is opened.
    const isListNewer = match?.stateTime?.isBefore(listTime) ?? listTime.ageMs < 2 * intervalMs
    return isListNewer ? { state: listed.match, unansweredSince: match?.unansweredSince && listTime } : match
  }

  /** Call this when a row with the match comes into sight, and the returned function when it leaves. */
  watch(matchId: number): () => void {
    const match = this.matches.get(matchId) ?? { rows: 0, answersWithoutIt: 0 }
    this.matches.set(matchId, match)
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
    for (const [, match] of missing) {
      // A longer gap means that the match was out of sight.
      const wasInSight = match.lastRequest && match.lastRequest.ageMs < 2 * intervalMs
      match.unansweredSince ??= wasInSight ? match.lastRequest : requestTime
      match.lastRequest = requestTime
    }
    // States and scores are the same in all languages, and the server doesn't know every language.
    const result = await this.options.remoteService.getScheduleList(
      LanguageType.mandarin,
      missing.map(([id]) => id),
    )
    this.pauseMs = result instanceof Success ? intervalMs : retryMs
    if (!(result instanceof Success)) return
    const answers = new Map(result.data.schedules.map(({ match }) => [match.id, match]))
    for (const [id, match] of missing) {
      const answer = answers.get(id)
      if (!answer) {
        match.answersWithoutIt++
        continue
      }
      const { status, homeScore, awayScore } = answer
      match.state = { status, homeScore, awayScore }
      match.stateTime = requestTime
      match.unansweredSince = undefined
      match.answersWithoutIt = 0
    }
    this.news.next()
  }

  /** The matches in sight that the live service doesn't keep up to date. */
  private get missing(): [id: number, match: WatchedMatch][] {
    return [...this.matches].filter(
      ([id, match]) => match.rows > 0 && !isUnknown(match) && !this.isListed(id),
    )
  }

  private isDue(match: WatchedMatch): boolean {
    return !isUnknown(match) && (!match.lastRequest || match.lastRequest.ageMs >= this.pauseMs)
  }

  private isListed(matchId: number): boolean {
    const { liveService } = this.options
    return liveService.isWanted && liveService.freshScheduleOf(matchId) !== undefined
  }

  private async waitForOpenList(): Promise<void> {
    const { isWanted, scheduleListController } = this.options.liveService
    if (!isWanted || scheduleListController.value) return
    await firstValueFrom(race(scheduleListController.pipe(filter(Boolean)), timer(longestListWaitMs)))
  }
}

const isUnknown = ({ answersWithoutIt }: WatchedMatch) => answersWithoutIt >= answersUntilUnknown
