import { distinctUntilChanged, Subscription, skip, startWith } from 'rxjs'
import type { IdModel, ScheduleModel } from '#/core/contract/id_model.ts'
import type { ISportsService } from '#/core/contract/sports_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { dataOrThrow, type Result } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { EventSubject, type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import { type LiveChangeBatch, LiveChangeService } from '#/match/live/live_change_service.ts'
import { eventLifeMs, LiveEventModel } from '#/match/live/live_event_model.ts'
import { LiveNews } from '#/match/live/live_news.ts'
import { StandstillWatch } from '#/match/live/standstill_watch.ts'

const checkIntervalMs = 1000
const pauseAfterFailureMs = 5000
/**
 * A server that is unwell may send an empty list, or only the beginning of one. After this many in a row, the list is
 * believed.
 */
const doubtfulListsUntilBelieved = 3
/** If several loads are requested within this time, only the last one sends a request. */
const gatherLoadsMs = 100
const staleAfterSeconds = 11
const reloadAfterSeconds = 600
/**
 * After changes, the whole list is published again as soon as there is a quiet stretch. On a busy day there may be
 * none, so the wait is limited.
 */
const quietBeforeRepublishMs = 10_000
const longestRepublishWaitMs = 30_000

export interface LiveList<S> {
  readonly schedules: S[]
  /** The reply broke off, so there may be more matches. */
  readonly isCutShort: boolean
}

export interface LiveScoreRemote<S, C, L> {
  getLiveScore(language: LanguageType, listType: L): Promise<Result<LiveList<S>>>
  getLiveScoreChange(language: LanguageType): Promise<Result<C[]>>
}

export interface LiveServiceOptions<
  M extends IdModel,
  S extends ScheduleModel<M>,
  C extends IdModel,
  K,
  L extends number,
> {
  remote: LiveScoreRemote<S, C, L>
  /**
   * Writes the change into the match and returns what is different now. The set is empty if the match was like that
   * already.
   */
  update(match: M, change: C, language: LanguageType | undefined): ReadonlySet<K>
  sportsType: SportsType
  sportsService: ISportsService
  /** No request is sent before this has a value. */
  languageType: ValueSubject<LanguageType | undefined>
  storage: IStorage
  logger: ILogger
  /** The storage key of the seconds between two polls of the changes. */
  refreshDataIntervalStorageKey: string
  scheduleListTypeStorageKey: string
  /** The enumeration of the list types. */
  scheduleListTypes: object
  /** Used until the user chooses another type. */
  defaultScheduleListType: L
}

interface LoadError {
  readonly error: unknown
}

interface FollowedRow<S> {
  readonly schedule: S
  readonly since: Moment
}

/**
 * Keeps the live list of one sport up to date. While another sport is shown, it sends no requests.
 *
 * `M` is a match, and `S` the row that holds it. `C` is a change, which is written into the match in place, and `K`
 * names what it changes. `L` is the type of the list, which tells which of the day's matches it holds.
 */
export class LiveService<
  M extends IdModel,
  S extends ScheduleModel<M>,
  C extends IdModel,
  K,
  L extends number,
> implements IDispose
{
  readonly scheduleListTypeController: SeededSubject<L>
  /** Has no value before the first list has come. Holds `undefined` while another list type loads. */
  readonly scheduleListController = new ValueSubject<S[] | undefined>()
  /** Identifies the day of the list: the text changes when another day's matches come. */
  readonly scheduleListIdController = new ValueSubject<string | undefined>()
  /** The latest changes, oldest first. Each one stays for a few seconds. */
  readonly liveEventListController = new ValueSubject<readonly LiveEventModel<S, C, K>[]>([])
  /** Emits whenever a full load starts. */
  readonly isLoadingController = new ValueSubject<boolean>()
  readonly errorController = new EventSubject<unknown>()
  /** The time of the last answer, while the feed has been silent for half a minute. */
  readonly standsStillSince: ValueSubject<Date | undefined>

  private readonly options: LiveServiceOptions<M, S, C, K, L>
  private readonly changeService: LiveChangeService<C>
  private readonly subscriptions = new Subscription()
  private readonly loop: Loop
  private readonly standstill: StandstillWatch
  private schedules = new Map<number, S>()
  private followed: ReadonlyMap<number, FollowedRow<S>> = new Map()
  private readonly news = new LiveNews<M, C, K>({
    update: (match, change) => this.updateMatch(match, change),
  })
  /**
   * By match id, when the latest change was requested. A match may also be asked for by its id, and the older of the two
   * answers may come last.
   */
  private readonly lastRequests = new Map<number, Moment>()
  /** When the list was last up to date: after a full load, or when changes reached a list that was still fresh. */
  private lastFresh: Moment | undefined
  private lastLoad: Moment | undefined
  private loadCount = 0
  private publishedLoad = 0
  private newestLoad: Promise<LoadError | undefined> | undefined
  /** How many lists in a row were empty or cut short. */
  private doubtfulLists = 0
  private lastDoubtfulList: Moment | undefined
  private firstUnpublishedChange: Moment | undefined
  private republishTimer: ReturnType<typeof setTimeout> | undefined
  private eventTimer: ReturnType<typeof setTimeout> | undefined

  constructor(options: LiveServiceOptions<M, S, C, K, L>) {
    this.options = options
    const { storage, scheduleListTypes, scheduleListTypeStorageKey, defaultScheduleListType } = options
    const storedType = enumLookup<L>(scheduleListTypes)(storage.getInt(scheduleListTypeStorageKey))
    this.scheduleListTypeController = new ValueSubject(storedType ?? defaultScheduleListType)

    const { remote, sportsService, languageType } = options
    this.changeService = new LiveChangeService({
      ...options,
      loadChanges: async () => dataOrThrow(await remote.getLiveScoreChange(languageType.value!)),
    })
    this.loop = new Loop(
      options.logger,
      () => checkIntervalMs,
      () => this.refresh(),
    )
    this.standstill = new StandstillWatch(options.logger, () => this.isWanted)
    this.standsStillSince = this.standstill.since
    this.subscriptions.add(
      this.changeService.changeListController.subscribe((batch) => this.takeChanges(batch)),
    )
    this.subscriptions.add(sportsService.currentSportsType.subscribe(() => this.loop.wake()))
    this.subscriptions.add(
      languageType
        .pipe(startWith(languageType.value), distinctUntilChanged(), skip(1))
        .subscribe(() => this.reloadInNewLanguage()),
    )
  }

  /** The time of the last full load that has succeeded. */
  get lastLoadTime(): Moment | undefined {
    return this.lastLoad
  }

  /** The time of the last answer with a list or with changes. */
  get lastAnswer(): Moment | undefined {
    return this.standstill.lastAnswer
  }

  /** Whether the list is kept up to date. It isn't while the other sport is shown. */
  get isWanted(): boolean {
    const { sportsType, sportsService, languageType } = this.options
    return sportsService.currentSportsType.value === sportsType && languageType.value !== undefined
  }

  /** The row of a match in the current list. */
  scheduleOf(matchId: number): S | undefined {
    return this.schedules.get(matchId)
  }

  /** The row of a match that is kept up to date. It is in the current list or belongs to a followed match. */
  freshScheduleOf(matchId: number): S | undefined {
    return this.schedules.get(matchId) ?? this.followed.get(matchId)?.schedule
  }

  /**
   * When that row was last up to date. The row of a followed match may be older than the list, because it is loaded after
   * the list.
   */
  freshTimeOf(matchId: number): Moment | undefined {
    const since = this.schedules.has(matchId) ? undefined : this.followed.get(matchId)?.since
    return since && this.lastLoad && since.isBefore(this.lastLoad) ? since : this.lastFresh
  }

  /** Keeps these rows up to date too, whichever list is open. They replace the rows of the last call. */
  setFollowed(schedules: readonly S[]): void {
    const since = new Moment()
    const rows = schedules.map((schedule) => {
      const known = this.followed.get(schedule.match.id)
      if (known?.schedule.match === schedule.match) return known
      if (known) this.news.keepReplaced([known.schedule], known.since)
      return { schedule, since }
    })
    this.followed = new Map(rows.map((row) => [row.schedule.match.id, row]))
  }

  /** Takes over how these matches stand, as if the feed of changes had told it. They were asked for by their ids. */
  takeMatches(matches: readonly (M & C)[], requestTime: Moment): void {
    this.applyChanges({ changes: matches, requestTime })
  }

  setScheduleListType(type: L): void {
    if (type === this.scheduleListTypeController.value) return
    this.scheduleListTypeController.next(type)
    this.options.storage.putInt(this.options.scheduleListTypeStorageKey, type)
    // There is no list now, so changes can't keep it fresh.
    this.lastFresh = undefined
    this.news.keepReplaced(this.schedules.values(), this.lastLoad)
    if (this.scheduleListController.value) this.publish(undefined)
    void this.load()
  }

  /** If a newer load replaces this one, the promise resolves when the newer load has ended. */
  async load(onError?: OnLoadError): Promise<void> {
    const failed = await this.startLoad()
    if (failed) onError?.(failed.error)
  }

  dispose(): void {
    this.changeService.dispose()
    this.loop.dispose()
    this.standstill.dispose()
    this.subscriptions.unsubscribe()
    clearTimeout(this.republishTimer)
    clearTimeout(this.eventTimer)
    this.scheduleListController.close()
    this.scheduleListIdController.close()
    this.errorController.close()
  }

  private get isScheduleListExpired(): boolean {
    return !this.lastFresh || this.lastFresh.ageSeconds >= staleAfterSeconds
  }

  private async refresh(): Promise<void> {
    if (!this.isWanted) return
    const isDue = this.isDoubtful
      ? this.lastDoubtfulList!.ageMs >= pauseAfterFailureMs
      : this.isScheduleListExpired || !this.lastLoad || this.lastLoad.ageSeconds > reloadAfterSeconds
    if (!isDue) return
    const failed = await (this.newestLoad ?? this.startLoad())
    if (failed) await wait(pauseAfterFailureMs)
  }

  private get isDoubtful(): boolean {
    return this.doubtfulLists > 0 && this.doubtfulLists < doubtfulListsUntilBelieved
  }

  private reloadInNewLanguage(): void {
    this.lastFresh = undefined
    if (this.isWanted) void this.load()
  }

  private startLoad(): Promise<LoadError | undefined> {
    const load = this.runLoad(++this.loadCount).finally(() => {
      if (this.newestLoad === load) this.newestLoad = undefined
    })
    this.newestLoad = load
    return load
  }

  private async runLoad(number: number): Promise<LoadError | undefined> {
    await wait(gatherLoadsMs)
    if (this.scheduleListController.closed) return undefined
    if (number !== this.loadCount) return this.newestLoad

    const listType = this.scheduleListTypeController.value
    const language = this.options.languageType.value!
    this.isLoadingController.next(true)
    let outcome: LiveList<S> | LoadError
    try {
      outcome = dataOrThrow(await this.options.remote.getLiveScore(language, listType))
    } catch (error) {
      outcome = { error }
    }
    if (listType !== this.scheduleListTypeController.value || language !== this.options.languageType.value) {
      // The list type or the language has changed. Callers that wait for this list get the next one.
      return number === this.loadCount ? this.startLoad() : this.newestLoad
    }
    if (number < this.publishedLoad) return undefined
    if ('error' in outcome) {
      this.errorController.next(outcome.error)
      return outcome
    }
    this.standstill.noteAnswer()
    const { schedules, isCutShort } = outcome
    if (schedules.length > 0 && !isCutShort) this.doubtfulLists = 0
    else {
      this.doubtfulLists++
      this.lastDoubtfulList = new Moment()
    }
    if (this.isDoubtful && this.schedules.size > 0) return undefined
    this.news.keepReplaced(this.schedules.values(), this.lastLoad)
    this.publishedLoad = number
    this.lastFresh = this.lastLoad = new Moment()
    this.publish(schedules)
    return undefined
  }

  private publish(list: S[] | undefined): void {
    clearTimeout(this.republishTimer)
    this.firstUnpublishedChange = undefined
    this.schedules = new Map(list?.map((schedule) => [schedule.match.id, schedule]))
    this.scheduleListController.next(list)
    this.scheduleListIdController.next(list?.length ? String(Math.min(...this.schedules.keys())) : undefined)
  }

  private takeChanges(batch: LiveChangeBatch<C>): void {
    this.standstill.noteAnswer()
    this.news.noteAnswer(this.isScheduleListExpired ? undefined : this.lastLoad)
    this.applyChanges(batch)
    if (!this.isOlderThanList(batch) && !this.isScheduleListExpired) this.lastFresh = new Moment()
  }

  private isOlderThanList({ requestTime }: LiveChangeBatch<C>): boolean {
    return this.lastLoad !== undefined && requestTime.isBefore(this.lastLoad)
  }

  private applyChanges(batch: LiveChangeBatch<C>): void {
    const { changes, requestTime } = batch
    // A change that was requested before the row was loaded may be older than the row, and would take back its goals.
    const isOlderThanList = this.isOlderThanList(batch)
    const events: LiveEventModel<S, C, K>[] = []
    for (const change of changes) {
      const listed = this.schedules.get(change.id)
      const followed = this.followed.get(change.id)
      const schedule = listed ?? followed?.schedule
      if (!schedule || (listed ? isOlderThanList : requestTime.isBefore(followed!.since))) continue
      const lastRequest = this.lastRequests.get(change.id)
      if (lastRequest && requestTime.isBefore(lastRequest)) continue
      this.lastRequests.set(change.id, requestTime)
      const changeTypes = this.updateMatch(schedule.match, change)
      const rowSince = listed ? this.lastLoad : followed!.since
      const news = this.news.of(schedule.match, change, changeTypes, rowSince)
      if (changeTypes.size > 0 || news.size > 0) events.push(new LiveEventModel(schedule, change, news))
      // The followed row may hold a copy of the match, which needs the change too.
      if (followed && followed.schedule.match !== schedule.match) {
        this.updateMatch(followed.schedule.match, change)
      }
    }
    if (events.length > 0) this.announce(events)
  }

  private updateMatch(match: M, change: C): ReadonlySet<K> {
    return this.options.update(match, change, this.options.languageType.value)
  }

  private announce(events: readonly LiveEventModel<S, C, K>[]): void {
    this.showEvents([...this.freshEvents, ...events])
    this.firstUnpublishedChange ??= new Moment()
    const longestMs = longestRepublishWaitMs - this.firstUnpublishedChange.ageMs
    clearTimeout(this.republishTimer)
    this.republishTimer = setTimeout(() => this.republish(), Math.min(quietBeforeRepublishMs, longestMs))
  }

  /** There is no list to publish while another list type loads. */
  private republish(): void {
    if (this.scheduleListController.value) this.publish([...this.schedules.values()])
  }

  private get freshEvents(): readonly LiveEventModel<S, C, K>[] {
    return this.liveEventListController.value.filter(({ isExpired }) => !isExpired)
  }

  /**
   * Removes each event when its own time is up. Waiting for a pause between events would take too long, since new
   * changes come every few seconds.
   */
  private showEvents(events: readonly LiveEventModel<S, C, K>[]): void {
    clearTimeout(this.eventTimer)
    this.liveEventListController.next(events)
    const [oldest] = events
    if (!oldest) return
    const leftMs = eventLifeMs - oldest.time.ageMs
    this.eventTimer = setTimeout(() => this.showEvents(this.freshEvents), leftMs)
  }
}
