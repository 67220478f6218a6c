import { distinctUntilChanged, map, merge, Subscription } from 'rxjs'
import type { ISportsService } from '#/core/contract/sports_service.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { OddsModel, ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { OddsSettingModel, OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import type { ScoreLiveService } from '#/match_score/score_services.ts'
import type { LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'

const changeIntervalMs = 15_000
/** The changes reach back one minute. After a longer gap, all odds are loaded again. An answer may take 15 seconds. */
const longestGapSeconds = 45
const eventLifeMs = 6000
const retryAfterMs = 3000

/** The odds of one match before and after a change. */
interface OddsEventModel {
  readonly oldOdds: ScheduleOddsModel
  readonly newOdds: ScheduleOddsModel
}

/** The bookmaker or lottery whose odds the rows show, and which kinds of odds they show. */
export interface OddsSource {
  readonly companyId: number
  readonly oddsTypeList: readonly OddsType[]
}

export interface OddsRemote {
  getLiveOdds(companyId: number): Promise<Result<readonly ScheduleOddsModel[]>>
  getLiveOddsChange(companyId: number): Promise<Result<readonly ScheduleOddsModel[]>>
}

interface OddsServiceOptions {
  sportsType: SportsType
  sportsService: ISportsService
  liveService: ScoreLiveService
  liveSettingService: LiveSettingService
  oddsSettingService: OddsSettingService
  remote: OddsRemote
  /** Returns the source for a list type with this setting. */
  sourceOf(listType: number, setting: OddsSettingModel): OddsSource
  logger: ILogger
}

/** Keeps the odds of one sport's live list up to date, as long as the user has the data mode on. */
export class OddsService implements IDispose {
  readonly source: SeededSubject<OddsSource>
  /** The odds by match id. `undefined` until the first odds of the source have come. */
  readonly scheduleOdds = new ValueSubject<ReadonlyMap<number, ScheduleOddsModel> | undefined>(undefined)
  /** The reason why there are no odds. While the app tries again in the background, this stays until odds have come. */
  readonly failure = new ValueSubject<Failure | undefined>(undefined)
  /** The latest changes of odds, by match id. They stay for a few seconds. */
  readonly oddsEvents = new ValueSubject<ReadonlyMap<number, OddsEventModel>>(new Map())

  private readonly options: OddsServiceOptions
  private readonly subscriptions = new Subscription()
  private readonly changes: Loop
  private loadingCompanyId: number | undefined
  /** When the last request that brought the odds up to date was sent. Absent if they must all be loaded again. */
  private lastFresh: Moment | undefined
  private retryTimer: ReturnType<typeof setTimeout> | undefined
  private eventTimer: ReturnType<typeof setTimeout> | undefined

  constructor(options: OddsServiceOptions) {
    this.options = options
    const { liveService, liveSettingService, oddsSettingService, logger } = options
    this.source = new ValueSubject(this.readSource())
    this.subscriptions.add(
      merge(liveService.scheduleListTypeController, oddsSettingService.settingController).subscribe(() =>
        this.source.next(this.readSource()),
      ),
    )
    const isProfessional = liveSettingService.settingController.pipe(map((setting) => setting.isProfessional))
    const companyId = this.source.pipe(map((source) => source.companyId))
    this.subscriptions.add(
      merge(isProfessional.pipe(distinctUntilChanged()), companyId.pipe(distinctUntilChanged())).subscribe(
        () => this.startAnew(),
      ),
    )
    this.subscriptions.add(
      liveService.isLoadingController.subscribe(() => {
        this.failure.next(undefined)
        void this.load()
      }),
    )
    this.changes = new Loop(
      logger,
      () => changeIntervalMs,
      () => this.loadChanges(),
    )
  }

  dispose(): void {
    this.subscriptions.unsubscribe()
    this.changes.dispose()
    clearTimeout(this.eventTimer)
    clearTimeout(this.retryTimer)
    this.source.close()
    this.scheduleOdds.close()
    this.failure.close()
    this.oddsEvents.close()
  }

  private readSource(): OddsSource {
    const { sourceOf, liveService, oddsSettingService } = this.options
    return sourceOf(liveService.scheduleListTypeController.value, oddsSettingService.settingController.value)
  }

  private get isProfessional(): boolean {
    return this.options.liveSettingService.settingController.value.isProfessional
  }

  /**
   * Hides the present odds, because the source has changed or the data mode was turned on or off. Then loads new ones.
   */
  private startAnew(): void {
    this.lastFresh = undefined
    this.scheduleOdds.next(undefined)
    this.failure.next(undefined)
    this.showEvents(new Map())
    void this.load()
  }

  /** Loads all odds. The present ones stay until the new ones have come. */
  private async load(): Promise<void> {
    const { companyId } = this.source.value
    if (!this.isProfessional || companyId === this.loadingCompanyId) return
    this.loadingCompanyId = companyId
    const requestTime = new Moment()
    try {
      const result = await this.options.remote.getLiveOdds(companyId)
      if (!this.isWanted(companyId)) return
      if (result instanceof Failure) {
        this.lastFresh = undefined
        if (!this.scheduleOdds.value) this.failure.next(result)
        clearTimeout(this.retryTimer)
        this.retryTimer = setTimeout(() => this.changes.wake(), retryAfterMs)
        return
      }
      // A server that is unwell may send an empty list. It takes no odds away and doesn't count as an answer.
      const isEmpty = result.data.length === 0
      this.lastFresh = isEmpty ? undefined : requestTime
      if (!isEmpty || !this.scheduleOdds.value)
        this.scheduleOdds.next(new Map(result.data.map((odds) => [odds.scheduleId, odds])))
      this.failure.next(undefined)
    } finally {
      if (this.loadingCompanyId === companyId) this.loadingCompanyId = undefined
    }
  }

  private async loadChanges(): Promise<void> {
    const { sportsService, sportsType, remote } = this.options
    const { companyId } = this.source.value
    if (!this.isProfessional || sportsService.currentSportsType.value !== sportsType) return
    // All odds would also come with the next full list, but that may take ten minutes.
    if (!this.lastFresh || this.lastFresh.ageSeconds >= longestGapSeconds) return this.load()
    const requestTime = new Moment()
    const result = await remote.getLiveOddsChange(companyId)
    if (!(result instanceof Success) || !this.isWanted(companyId)) return
    this.merge(result.data)
    // If all odds have failed to load meanwhile, they are still due.
    if (this.lastFresh) this.lastFresh = requestTime
  }

  private isWanted(companyId: number): boolean {
    return this.isProfessional && companyId === this.source.value.companyId
  }

  private merge(changes: readonly ScheduleOddsModel[]): void {
    const merged = new Map(this.scheduleOdds.value)
    const events = new Map<number, OddsEventModel>()
    for (const change of changes) {
      const oldOdds = merged.get(change.scheduleId)
      if (!oldOdds) continue
      const newOdds = { ...change, oddsList: mergeKinds(oldOdds.oddsList, change.oddsList) }
      // The feed sends the same change more than once.
      if (JSON.stringify(newOdds) === JSON.stringify(oldOdds)) continue
      merged.set(change.scheduleId, newOdds)
      events.set(change.scheduleId, { oldOdds, newOdds })
    }
    if (events.size === 0) return
    this.scheduleOdds.next(merged)
    this.showEvents(events)
  }

  private showEvents(events: ReadonlyMap<number, OddsEventModel>): void {
    clearTimeout(this.eventTimer)
    this.oddsEvents.next(events)
    if (events.size > 0) this.eventTimer = setTimeout(() => this.oddsEvents.next(new Map()), eventLifeMs)
  }
}

/** Replaces the kinds of odds that a change holds. The others stay, because a change may hold only what has moved. */
function mergeKinds(odds: readonly OddsModel[], changed: readonly OddsModel[]): OddsModel[] {
  const added = changed.filter(({ oddsType }) => !odds.some((model) => model.oddsType === oddsType))
  return [
    ...odds.map((model) => changed.find(({ oddsType }) => oddsType === model.oddsType) ?? model),
    ...added,
  ]
}
