import { distinctUntilChanged, filter, firstValueFrom, Subscription } from 'rxjs'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IdModel, ScheduleModel } from '#/core/contract/id_model.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import { StoredIds } from '#/core/storage/stored_ids.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { DailyFollowLimits } from '#/match/follow/daily_follow_limits.ts'
import { FollowHistory } from '#/match/follow/follow_history.ts'
import { FollowWishes } from '#/match/follow/follow_wishes.ts'
import type { IFollowedMatchStore } from '#/match/follow/followed_match_store.ts'
import { LiveSchedules } from '#/match/follow/live_schedules.ts'
import type { MatchAlerts } from '#/match/follow/match_alerts.ts'
import type { SerialQueue } from '#/match/follow/serial_queue.ts'
import { matchDayStart } from '#/match/helper/match_day.ts'
import type { LiveService } from '#/match/live/live_service.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { IMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'
import { NoAnswerError, serverInTime } from '#/platform/in_time.ts'
import { tabs } from '#/platform/tabs.ts'

const secondTryAfterMs = 2000
const refreshIntervalMs = 30_000

export interface MatchFollowServiceOptions<M extends MatchModel, S extends ScheduleModel<M>> {
  sportsType: SportsType
  store: IFollowedMatchStore<M, S>
  storage: IStorage
  storageKeys: {
    followedMatchCountWithDay: string
    mixinInactiveScheduleIds: string
    newPutDbScheduleIds: string
    begunFollows: string
  }
  timeService: ITimeService
  logger: ILogger
  appConfigService: Pick<IAppConfigService, 'nonVipMaxFollowMatchCount'>
  currentUser: ICurrentUserService
  alerts: MatchAlerts
  /** Copies each change to the user's favourites in the cloud. This runs in the background. */
  syncService: Pick<
    IMatchFollowSyncService,
    'progress' | 'storeTurns' | 'updateToCloud' | 'rememberUnfollow' | 'deleteFromCloud'
  >
  liveService?: LiveService<M, S, IdModel, unknown, number>
}

/** A request of the user, from any page, to follow or unfollow a match. */
export interface FollowWish {
  readonly id: number
  readonly isFollowed: boolean
  /** The result of `followMatch` or `unfollowMatch`. */
  readonly outcome: Promise<boolean>
}

/**
 * Keeps the matches of one sport that the user follows. The phone's match store is the record of them. An active match
 * has a row in the followed list. When it is no longer active, it moves into the history.
 *
 * Follows and unfollows of the same match run one after another. All changes of the store, the counts and the lists
 * also run one after another, in `turns`. Nothing in `turns` may wait for a server: if the server didn't answer, all
 * other matches would have to wait too.
 */
export class MatchFollowService<M extends MatchModel, S extends ScheduleModel<M>> implements IDispose {
  /** The rows of the active matches. */
  readonly followedScheduleListController = new ValueSubject<S[]>()
  /** The ids of the active matches. */
  readonly followedScheduleIdsController = new ValueSubject<number[]>()
  readonly allFollowedScheduleIdsController = new ValueSubject<number[]>()
  /**
   * The ids of all matches that the user wants to follow, even before the servers have answered. The stars show these.
   */
  readonly wantedScheduleIdsController = new ValueSubject<readonly number[]>([])
  readonly wishController = new EventSubject<FollowWish>()
  readonly matchFollowedController = new EventSubject<S>()
  /** Also emits matches that were removed because the server no longer knows them. */
  readonly matchUnfollowedController = new EventSubject<number>()
  /** Matches that have moved into the history since the user last looked at it. */
  readonly allNewPutScheduleIdsController: ValueSubject<number[] | undefined>
  /** Emits the matches that have just moved into the history. */
  readonly newPutScheduleIdsController: EventSubject<number[]>
  readonly errorController = new EventSubject<unknown>()
  /** The failure of the last load. `undefined` if the rows are up to date. */
  readonly loadFailureController = new ValueSubject<unknown>(undefined)
  readonly matchNotFoundController = new EventSubject<number>()
  /** Emits the daily limit when a user who is not logged in has reached it. */
  readonly loginFollowLimitedController: EventSubject<number>
  /** Emits the daily limit when a user without VIP has reached it. */
  readonly vipFollowLimitedController: EventSubject<number>

  private readonly options: MatchFollowServiceOptions<M, S>
  private readonly live: LiveSchedules<M, S>
  private readonly history: FollowHistory<M>
  private readonly limits: DailyFollowLimits
  /** The matches whose follow hasn't ended yet. They may still have to be loaded. */
  private readonly begunFollows: StoredIds
  private readonly subscriptions = new Subscription()
  private readonly refreshes: Loop
  private readonly alerts: MatchAlerts
  private readonly turns: SerialQueue
  private readonly wishes = new FollowWishes(
    () => this.tellWanted(),
    (error) => this.errorController.next(error),
  )
  private isStoreRead = false
  private loadCount = 0
  private finishedLoad = 0
  private seenLiveLoad: Moment | undefined
  /**
   * Stored rows that are not up to date yet. The live service must not get them, or it would report old goals as news.
   */
  private oldRows: ReadonlySet<S> = new Set()

  constructor(options: MatchFollowServiceOptions<M, S>) {
    this.options = options
    const { storageKeys, liveService, syncService } = options
    this.turns = syncService.storeTurns
    this.alerts = options.alerts
    this.live = new LiveSchedules(liveService)
    this.history = new FollowHistory(options, this.live)
    this.allNewPutScheduleIdsController = this.history.unseenIds
    this.newPutScheduleIdsController = this.history.moved
    this.limits = new DailyFollowLimits({ ...options, storageKey: storageKeys.followedMatchCountWithDay })
    this.begunFollows = new StoredIds(options.storage, storageKeys.begunFollows)
    this.loginFollowLimitedController = this.limits.reachedWithoutLogin
    this.vipFollowLimitedController = this.limits.reachedWithoutVip

    const isComplete = syncService.progress.pipe(
      distinctUntilChanged(),
      filter((progress) => progress === 1),
    )
    this.subscriptions.add(isComplete.subscribe(() => this.runInBackground(this.takeFavoritesOfCloud())))
    this.subscriptions.add(
      this.followedScheduleListController.subscribe((rows) => {
        liveService?.setFollowed(rows.filter((row) => !this.oldRows.has(row)))
        this.runInBackground(this.moveIntoHistory())
      }),
    )
    this.subscriptions.add(
      liveService?.scheduleListController.subscribe(() => {
        // A new list shows that the network works again.
        this.finishAlerts()
        const isDue = this.loadFailureController.value || this.mayRowsBeOld()
        if (this.hasReturned) this.runInBackground(this.reload())
        else this.runInBackground(isDue ? this.loadData() : this.turns.run(() => this.takeLiveSchedules()))
      }),
    )
    this.subscriptions.add(tabs.onMessage(this.topic, () => this.runInBackground(this.reload())))
    this.subscriptions.add(
      options.store.emptied.subscribe(() => {
        this.runInBackground(this.reload())
        tabs.tell(this.topic)
      }),
    )
    this.refreshes = new Loop(
      options.logger,
      () => refreshIntervalMs,
      () => this.refreshYesterdays(),
    )
    // Read now, because a sync may make more alerts due before the followed matches are known.
    const interrupted = this.alerts.due.map(([id]) => id)
    this.runInBackground(this.reload())
    const hasStarted = firstValueFrom(this.followedScheduleIdsController)
    void hasStarted.then(() => {
      this.finishAlerts(interrupted)
      if (this.isStoreRead) for (const id of this.begunFollows.read()) void this.followMatch(id)
    })
  }

  /**
   * Returns whether the match is followed now. If not, one of the subjects has emitted the reason, or a later tap has
   * taken the follow back.
   */
  followMatch(id: number): Promise<boolean> {
    return this.carryOut(id, true, () => this.follow(id))
  }

  /** By default the server is told only if the match is active. `isNeedSyncToServer` overrides this. */
  unfollowMatch(id: number, { isNeedSyncToServer }: { isNeedSyncToServer?: boolean } = {}): Promise<boolean> {
    this.endFollow(id)
    return this.carryOut(id, false, () => this.unfollow(id, isNeedSyncToServer))
  }

  /** Brings the rows up to date. Throws if a request fails. The stored rows are shown even then. */
  async loadData(): Promise<void> {
    try {
      if (!this.isStoreRead) await this.readFollowedMatches()
      await this.loadRows()
      this.loadFailureController.next(undefined)
    } catch (error) {
      this.loadFailureController.next(error)
      throw error
    }
  }

  /** Whether the match belongs in the followed list. The others belong in the history. */
  async isActiveMatch(match: M): Promise<boolean> {
    await this.history.waitForLiveList([match])
    return this.history.isActive(match)
  }

  /** Call this when the user has seen which matches have moved into the history. */
  setAllNewPutScheduleIds(): void {
    this.history.markSeen()
  }

  dispose(): void {
    this.subscriptions.unsubscribe()
    this.refreshes.dispose()
  }

  private get rows(): S[] {
    return this.followedScheduleListController.value ?? []
  }

  private get activeIds(): number[] {
    return this.followedScheduleIdsController.value ?? []
  }

  private get allIds(): number[] {
    return this.allFollowedScheduleIdsController.value ?? []
  }

  /** The topic of the messages between browser tabs when the followed matches of this sport change. */
  private get topic(): string {
    return `follows ${this.options.sportsType}`
  }

  /**
   * Whether a match of the history is active again. This happens when it moved there while another list was open, or none.
   */
  private get hasReturned(): boolean {
    const isKnown = this.followedScheduleIdsController.hasValue
    return isKnown && this.allIds.some((id) => !this.activeIds.includes(id) && this.live.get(id))
  }

  private carryOut(id: number, isFollowed: boolean, job: () => Promise<boolean>): Promise<boolean> {
    // The next start finishes what the due alerts say. So they must say what the user wants now, in case the app ends
    // before the job.
    if (this.wishes.isLatest(id, !isFollowed)) void this.alerts.makeDue([id], isFollowed)
    const outcome = this.wishes.carryOut(id, isFollowed, job)
    this.wishController.next({ id, isFollowed, outcome })
    return outcome
  }

  private async follow(id: number): Promise<boolean> {
    void this.begunFollows.write([...new Set([...this.begunFollows.read(), id])])
    try {
      if (this.allIds.includes(id) || (await this.limits.runIfAllowed(() => this.findAndFollow(id))))
        return true
      // An interrupted follow ends here. Otherwise every start would try it again.
      this.alerts.replaceDue(id, false)
      return false
    } finally {
      this.endFollow(id)
    }
  }

  private endFollow(id: number): void {
    const begun = this.begunFollows.read()
    if (begun.includes(id)) void this.begunFollows.write(begun.filter((other) => other !== id))
  }

  private async findAndFollow(id: number): Promise<boolean> {
    const schedule = this.live.get(id) ?? (await this.load([id]))[0]
    if (!schedule) {
      this.matchNotFoundController.next(id)
      return false
    }
    const isActive = await this.isActiveMatch(schedule.match)
    // The user may have taken the follow back meanwhile.
    if (!this.wishes.isLatest(id, true)) return false
    await this.change(id, true, isActive, async () => {
      // A sync may have brought the match meanwhile.
      if (this.allIds.includes(id)) return
      const [saved = schedule] = await this.options.store.save([schedule], this.allIds)
      this.limits.countFollow()
      this.followedScheduleIdsController.next([...this.activeIds, id])
      this.setAllIds([...this.allIds, id])
      this.followedScheduleListController.next([...this.rows, saved])
      this.matchFollowedController.next(saved)
    })
    this.runInBackground(this.options.syncService.updateToCloud([id]))
    return true
  }

  private async unfollow(id: number, isNeedSyncToServer = this.activeIds.includes(id)): Promise<boolean> {
    await this.change(id, false, isNeedSyncToServer, async () => {
      await this.options.syncService.rememberUnfollow(id)
      await this.options.store.delete([id])
      if (this.allIds.includes(id)) this.limits.giveBackFollow()
      this.forget([id])
    })
    this.runInBackground(this.options.syncService.deleteFromCloud())
    return true
  }

  /** Changes both the server and the phone. If one of them fails, the other is set back. */
  private async change(
    id: number,
    isFollowed: boolean,
    isServerTold: boolean,
    changePhone: () => Promise<void>,
  ): Promise<void> {
    const store = () => this.turns.run(changePhone)
    try {
      if (isServerTold) await this.alerts.set(id, isFollowed, store)
      else {
        await store()
        // Otherwise the next start would carry out an earlier tap.
        this.alerts.replaceDue(id, isFollowed)
      }
    } catch (error) {
      if (isServerTold) this.runInBackground(this.alerts.set(id, this.activeIds.includes(id)))
      if (error instanceof NoAnswerError && error.from === 'phone')
        this.runInBackground(error.late.then(() => this.turns.run(() => this.storeAsShown(id))))
      throw error
    }
    tabs.tell(this.topic)
  }

  /**
   * Stores the match again as it is shown. The phone's store may have finished an old write late and undone a newer
   * one.
   */
  private async storeAsShown(id: number): Promise<void> {
    const row = this.rows.find(({ match }) => match.id === id)
    if (!this.allIds.includes(id)) await this.options.store.delete([id])
    else if (row) await this.options.store.save([row], [])
  }

  /**
   * Tells the server about alerts that it may have missed. Also finishes the follows and unfollows that were interrupted
   * when the app last ended.
   */
  private finishAlerts(interrupted: readonly number[] = []): void {
    if (!this.isStoreRead) return
    for (const [id, isOn] of this.alerts.due) {
      if (isOn === this.allIds.includes(id)) this.runInBackground(this.alerts.repeat(id))
      else if (interrupted.includes(id)) void (isOn ? this.followMatch(id) : this.unfollowMatch(id))
    }
  }

  private reload(): Promise<void> {
    this.isStoreRead = false
    return this.loadData()
  }

  private async loadRows(): Promise<void> {
    const load = ++this.loadCount
    const ids = await firstValueFrom(this.followedScheduleIdsController)
    if (!this.followedScheduleListController.hasValue) await this.turns.run(() => this.showStored())
    if (ids.length > 0) await this.live.wait()
    const missing = ids.filter((id) => !this.live.get(id))
    let fetched: Map<number, S> | undefined
    let failure: { error: unknown } | undefined
    try {
      fetched = byId(await this.fetchSchedules(missing))
    } catch (error) {
      failure = { error }
    }
    await this.turns.run(async () => {
      if (load < this.finishedLoad) return
      this.finishedLoad = load
      this.oldRows = new Set()
      if (fetched) await this.dropUnknown(missing, fetched)
      await this.showFollowed(fetched)
    })
    if (failure) throw failure.error
  }

  /** Shows the stored rows until the servers have answered. */
  private async showStored(): Promise<void> {
    const stored = this.activeIds.length > 0 ? await this.options.store.read(this.activeIds) : []
    if (this.followedScheduleListController.hasValue) return
    this.oldRows = new Set(stored)
    this.followedScheduleListController.next(stored)
  }

  /** When a new match day begins, the feed of changes no longer tells about the matches that still run. */
  private async refreshYesterdays(): Promise<void> {
    const { liveService, sportsType, timeService } = this.options
    if (!liveService?.isWanted) return
    const today = matchDayStart(sportsType, timeService.now())
    const running = this.rows.filter(({ match }) => match.status > 0 && match.matchTime.getTime() < today)
    if (running.length === 0) return
    const requestTime = new Moment()
    const latest = await this.load(running.map(({ match }) => match.id))
    liveService.takeMatches(
      latest.map(({ match }) => match),
      requestTime,
    )
  }

  /**
   * A new live list often ends a pause, for example after the app was in the background. Followed matches outside of
   * that list may have changed during the pause, so their rows must be loaded again.
   */
  private mayRowsBeOld(): boolean {
    const liveLoad = this.options.liveService?.lastLoadTime
    const isLoadedAnew = liveLoad !== this.seenLiveLoad
    this.seenLiveLoad = liveLoad
    const isLoading = this.loadCount > this.finishedLoad
    return isLoadedAnew && !isLoading && this.rows.some(({ match }) => !this.live.get(match.id))
  }

  /** Reads the followed matches again after the sync with the cloud, which has made their alerts due. */
  private async takeFavoritesOfCloud(): Promise<void> {
    await this.readFollowedMatches()
    tabs.tell(this.topic)
    this.runInBackground(this.loadData())
    this.finishAlerts()
  }

  private async readFollowedMatches(): Promise<void> {
    try {
      const matches = await this.turns.run(async () => {
        const stored = await this.options.store.getAll()
        this.setAllIds(stored.map(({ id }) => id))
        return stored
      })
      this.isStoreRead = true
      await this.history.waitForLiveList(matches)
      const inactive = new Set(matches.filter((match) => !this.history.isActive(match)).map(({ id }) => id))
      this.followedScheduleIdsController.next(this.allIds.filter((id) => !inactive.has(id)))
      this.history.keepOnly([...inactive])
    } catch (error) {
      // Other code waits for these ids, so they need a value after a failure too.
      if (!this.allFollowedScheduleIdsController.hasValue) this.setAllIds([])
      if (!this.followedScheduleIdsController.hasValue) this.followedScheduleIdsController.next([])
      throw error
    }
  }

  private async fetchSchedules(ids: number[]): Promise<S[]> {
    if (ids.length === 0) return []
    const schedules = await this.load(ids)
    if (schedules.length > 0) return schedules
    // An empty reply may be a mistake. Believing it would delete all followed matches, so ask once more.
    await wait(secondTryAfterMs)
    return this.load(ids)
  }

  private load(ids: number[]): Promise<S[]> {
    return serverInTime(this.options.store.load(ids))
  }

  private async dropUnknown(missing: number[], fetched: Map<number, S>): Promise<void> {
    const unknown = missing.filter(
      (id) => this.activeIds.includes(id) && !fetched.has(id) && !this.live.get(id),
    )
    if (unknown.length === 0) return
    await this.options.store.delete(unknown)
    this.forget(unknown)
  }

  private async showFollowed(fetched = new Map<number, S>()): Promise<void> {
    const fromLive = this.activeIds.flatMap((id) => this.live.get(id) ?? [])
    const fromServer = this.activeIds.flatMap((id) => (this.live.get(id) ? [] : (fetched.get(id) ?? [])))
    const saved = byId(await this.refresh([...fromLive, ...fromServer]))
    const followedMeanwhile = this.rows.filter(({ match }) => !saved.has(match.id))
    const active = new Set(this.activeIds)
    this.followedScheduleListController.next(
      [...saved.values(), ...followedMeanwhile].filter(({ match }) => active.has(match.id)),
    )
  }

  private async takeLiveSchedules(): Promise<void> {
    if (!this.options.liveService?.scheduleListController.value) return
    const fresh = this.rows.flatMap(
      (row) => this.live.get(row.match.id) ?? (this.oldRows.has(row) ? [] : row),
    )
    const taken = byId(await this.refresh(fresh))
    if (taken.size === 0) return this.moveIntoHistory()
    this.followedScheduleListController.next(this.rows.map((row) => taken.get(row.match.id) ?? row))
  }

  private async moveIntoHistory(): Promise<void> {
    await this.history.waitForLiveList(this.rows.map(({ match }) => match))
    const inactive = this.rows.filter(({ match }) => !this.history.isActive(match))
    const inactiveIds = inactive.map(({ match }) => match.id)
    this.history.move(inactiveIds, this.allIds)
    this.removeActive(inactiveIds)
  }

  private forget(ids: number[]): void {
    this.removeActive(ids)
    this.setAllIds(this.allIds.filter((id) => !ids.includes(id)))
    for (const id of ids) this.matchUnfollowedController.next(id)
  }

  private removeActive(ids: number[]): void {
    const isKept = (id: number) => !ids.includes(id)
    if (!this.activeIds.every(isKept)) this.followedScheduleIdsController.next(this.activeIds.filter(isKept))
    const rows = this.rows.filter(({ match }) => isKept(match.id))
    if (rows.length < this.rows.length) this.followedScheduleListController.next(rows)
  }

  private setAllIds(ids: number[]): void {
    this.allFollowedScheduleIdsController.next(ids)
    this.tellWanted()
    this.history.keepOnly(ids)
  }

  private tellWanted(): void {
    this.wantedScheduleIdsController.next(this.wishes.applyTo(this.allIds))
  }

  /** A match that another phone or tab has unfollowed may still have its row here. It must not be stored again. */
  private async refresh(schedules: S[]): Promise<S[]> {
    const followed = schedules.filter(({ match }) => this.allIds.includes(match.id))
    return followed.length > 0 ? this.options.store.save(followed, this.allIds) : []
  }

  private runInBackground(job: Promise<unknown>): void {
    job.catch((error: unknown) =>
      this.options.logger.e('Followed matches could not be brought up to date', error),
    )
  }
}

function byId<S extends ScheduleModel>(schedules: S[]): Map<number, S> {
  return new Map(schedules.map((schedule) => [schedule.match.id, schedule]))
}
