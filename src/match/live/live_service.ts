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
/** Of several loads asked for within this time only the last one fetches. */
const gatherLoadsMs = 100
const staleAfterSeconds = 11
const reloadAfterSeconds = 600
/** Changes wait for a quiet stretch before the whole list is shaped anew, but not for ever on a busy day. */
const quietBeforeRepublishMs = 10_000
const longestRepublishWaitMs = 30_000

export interface LiveScoreRemote<S, C, L> {
  getLiveScore(language: LanguageType, listType: L): Promise<Result<S[]>>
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
  /** Writes the change into the match and tells what is different now: nothing, if the match was like that already. */
  update(match: M, change: C, language: LanguageType | undefined): ReadonlySet<K>
  sportsType: SportsType
  sportsService: ISportsService
  /** Nothing can be fetched before it has a value. */
  languageType: ValueSubject<LanguageType | undefined>
  storage: IStorage
  logger: ILogger
  /** Holds the seconds between two polls of the changes. */
  refreshDataIntervalStorageKey: string
  scheduleListTypeStorageKey: string
  /** The enumeration of the list types. */
  scheduleListTypes: object
  /** Shown until the user chooses another. */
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
 * The live list of one sport: matches `M` in rows `S`, with the changes `C` merged into the matches in place. `K` tells
 * what a change changed, `L` which part of the day's matches is listed. While another sport is shown it fetches nothing.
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
  /** Without a value before the first list; holds nothing while another list type loads. */
  readonly scheduleListController = new ValueSubject<S[] | undefined>()
  /** Another text means another day's matches. */
  readonly scheduleListIdController = new ValueSubject<string | undefined>()
  /** What the latest changes did, each for a few seconds: the oldest first. */
  readonly liveEventListController = new ValueSubject<readonly LiveEventModel<S, C, K>[]>([])
  /** Emits whenever a full load starts. */
  readonly isLoadingController = new ValueSubject<boolean>()
  readonly errorController = new EventSubject<unknown>()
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
  /** The last full load, or a later change that still found the list fresh. */
  private lastFresh: Moment | undefined
  private lastLoad: Moment | undefined
  private loadCount = 0
  private publishedLoad = 0
  private newestLoad: Promise<LoadError | undefined> | undefined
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

  /** Of the last full load that brought a list. */
  get lastLoadTime(): Moment | undefined {
    return this.lastLoad
  }

  /** The time of the last answer with a list or with changes. */
  get lastAnswer(): Moment | undefined {
    return this.standstill.lastAnswer
  }

  /** The row of a match in the current list. */
  scheduleOf(matchId: number): S | undefined {
    return this.schedules.get(matchId)
  }

  /** The row of a match that changes reach: one of the current list, or a followed one. */
  freshScheduleOf(matchId: number): S | undefined {
    return this.schedules.get(matchId) ?? this.followed.get(matchId)?.schedule
  }

  /** From now on changes also reach these rows, whichever list is open; they take the place of the former ones. */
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

  setScheduleListType(type: L): void {
    if (type === this.scheduleListTypeController.value) return
    this.scheduleListTypeController.next(type)
    this.options.storage.putInt(this.options.scheduleListTypeStorageKey, type)
    // Without a list there is nothing that changes could keep fresh.
    this.lastFresh = undefined
    this.news.keepReplaced(this.schedules.values(), this.lastLoad)
    if (this.scheduleListController.value) this.publish(undefined)
    void this.load()
  }

  /** Ends when the newest load has ended, if that one has taken this one's place. */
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

  private get isWanted(): boolean {
    const { sportsType, sportsService, languageType } = this.options
    return sportsService.currentSportsType.value === sportsType && languageType.value !== undefined
  }

  private get isScheduleListExpired(): boolean {
    return !this.lastFresh || this.lastFresh.ageSeconds >= staleAfterSeconds
  }

  private async refresh(): Promise<void> {
    if (!this.isWanted) return
    const isDue =
      this.isScheduleListExpired || !this.lastLoad || this.lastLoad.ageSeconds > reloadAfterSeconds
    if (!isDue) return
    const failed = await (this.newestLoad ?? this.startLoad())
    if (failed) await wait(pauseAfterFailureMs)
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
    let outcome: { list: S[] } | LoadError
    try {
      outcome = { list: dataOrThrow(await this.options.remote.getLiveScore(language, listType)) }
    } catch (error) {
      outcome = { error }
    }
    if (listType !== this.scheduleListTypeController.value || language !== this.options.languageType.value) {
      // Nobody wants this list any more; those who wait for it want its successor.
      return number === this.loadCount ? this.startLoad() : this.newestLoad
    }
    if (number < this.publishedLoad) return undefined
    if ('error' in outcome) {
      this.errorController.next(outcome.error)
      return outcome
    }
    this.standstill.noteAnswer()
    this.news.keepReplaced(this.schedules.values(), this.lastLoad)
    this.publishedLoad = number
    this.lastFresh = this.lastLoad = new Moment()
    this.publish(outcome.list)
    return undefined
  }

  private publish(list: S[] | undefined): void {
    clearTimeout(this.republishTimer)
    this.firstUnpublishedChange = undefined
    this.schedules = new Map(list?.map((schedule) => [schedule.match.id, schedule]))
    this.scheduleListController.next(list)
    this.scheduleListIdController.next(list?.length ? String(Math.min(...this.schedules.keys())) : undefined)
  }

  private takeChanges({ changes, requestTime }: LiveChangeBatch<C>): void {
    this.standstill.noteAnswer()
    this.news.noteAnswer(this.isScheduleListExpired ? undefined : this.lastLoad)
    // Asked for before a row came, a change may be older than the row and would take its goals back.
    const isOlderThanList = this.lastLoad !== undefined && requestTime.isBefore(this.lastLoad)
    const events: LiveEventModel<S, C, K>[] = []
    for (const change of changes) {
      const listed = this.schedules.get(change.id)
      const followed = this.followed.get(change.id)
      const schedule = listed ?? followed?.schedule
      if (!schedule || (listed ? isOlderThanList : requestTime.isBefore(followed!.since))) continue
      const changeTypes = this.updateMatch(schedule.match, change)
      const news = this.news.of(change, changeTypes, listed ? this.lastLoad : followed!.since)
      if (changeTypes.size > 0 || news.size > 0) events.push(new LiveEventModel(schedule, change, news))
      // The followed row may be a copy of the listed one.
      if (followed && followed.schedule.match !== schedule.match) {
        this.updateMatch(followed.schedule.match, change)
      }
    }
    if (events.length > 0) this.announce(events)
    if (!isOlderThanList && !this.isScheduleListExpired) this.lastFresh = new Moment()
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

  /** There is none while another list type loads. */
  private republish(): void {
    if (this.scheduleListController.value) this.publish([...this.schedules.values()])
  }

  private get freshEvents(): readonly LiveEventModel<S, C, K>[] {
    return this.liveEventListController.value.filter(({ isExpired }) => !isExpired)
  }

  /** Each event ends by its own time: the clocks of other matches change with every batch. */
  private showEvents(events: readonly LiveEventModel<S, C, K>[]): void {
    clearTimeout(this.eventTimer)
    this.liveEventListController.next(events)
    const [oldest] = events
    if (!oldest) return
    const leftMs = eventLifeMs - oldest.time.ageMs
    this.eventTimer = setTimeout(() => this.showEvents(this.freshEvents), leftMs)
  }
}
