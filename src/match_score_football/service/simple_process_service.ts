/*
 * Holds the events of matches in one observable map that several lists share. Lists call
 * `pickToLoadIn` for what they need, and a loop then asks every five seconds for changes to the
 * followed matches that are loaded and still running. `merge` adds new events, while a different
 * version or a long gap leads to a full `load`. Failed first loads are remembered and retried by
 * the loop. Each update publishes a new map, so a map already handed out does not change.
 */
import type { ISportsService } from '#/core/contract/sports_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { FootballMatchFollowService } from '#/match/follow/match_follow_services.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import type {
  SimpleProcessChangeModel,
  SimpleProcessModel,
} from '#/match_score_football/model/simple_process_model.ts'
import type { IMatchScoreFootballRemoteService } from '#/match_score_football/service/match_score_football_remote_service.ts'
import type { IFootballLiveSettingService } from '#/match_score_football/service/service_keys.ts'

const changeIntervalMs = 5000
/** The servers send changes only for a short time. After a longer pause, all events must be loaded again. */
const staleAfterSeconds = 11

/** Keeps the events of followed matches up to date, for all lists together. */
export class SimpleProcessService implements IDispose {
  /** The events by match id. */
  readonly processes: SeededSubject<ReadonlyMap<number, SimpleProcessModel>> = new ValueSubject(new Map())
  /**
   * Narrowed to the two calls used here, so a small object with these methods is enough to build
   * the service.
   */
  private readonly remoteService: Pick<
    IMatchScoreFootballRemoteService,
    'getSimpleProcess' | 'getSimpleProcessChange'
  >
  private readonly sportsService: ISportsService
  private readonly liveSettingService: IFootballLiveSettingService
  private readonly matchFollowService: FootballMatchFollowService
  private readonly changes: Loop
  /**
   * Matches with a full load under way. Lists that ask for the same match meanwhile do not cause a
   * second request.
   */
  private readonly loadingIds = new Set<number>()
  /** Matches that have failed to load. The next pass asks for them again. */
  private readonly failedIds: number[] = []
  /**
   * When the events were last known to be complete. It moves on only after a successful pass, or
   * one with nothing to ask for.
   */
  private lastFresh = new Moment()

  constructor(
    remoteService: SimpleProcessService['remoteService'],
    sportsService: ISportsService,
    liveSettingService: IFootballLiveSettingService,
    matchFollowService: FootballMatchFollowService,
    logger: ILogger,
  ) {
    this.remoteService = remoteService
    this.sportsService = sportsService
    this.liveSettingService = liveSettingService
    this.matchFollowService = matchFollowService
    this.changes = new Loop(
      logger,
      () => changeIntervalMs,
      () => this.refresh(),
    )
  }

  /** Loads the events of those matches that are not known yet. */
  async pickToLoadIn(matchIds: readonly number[]): Promise<void> {
    // While the setting is off the ids are not remembered, so the caller must ask again once it is
    // on.
    if (!this.isOn) return
    // A match is skipped if it is known or on its way. If 1 is known and [1, 2] is asked for, just
    // 2 is requested.
    const missing = matchIds.filter((id) => !this.processes.value.has(id) && !this.loadingIds.has(id))
    if (missing.length > 0 && !(await this.load(missing))) this.failedIds.push(...missing)
  }

  dispose(): void {
    this.changes.dispose()
    this.processes.close()
  }

  private get isOn(): boolean {
    return this.liveSettingService.settingController.value.isIfFollowedShowProgress
  }

  private async refresh(): Promise<void> {
    // A skipped pass leaves `lastFresh` as it is, so after a long stay elsewhere the first pass
    // loads everything again.
    if (!this.isOn || this.sportsService.currentSportsType.value !== SportsType.football) return
    // `splice(0)` empties the list before the request starts, so ids that fail again can be added
    // anew without being lost or doubled. The set removes repeats. The load is not awaited, so it
    // does not hold up the changes below.
    void this.pickToLoadIn([...new Set(this.failedIds.splice(0))])
    const followed = this.matchFollowService.followedScheduleListController.value ?? []
    const ids = followed
      .filter(({ match }) => !isOver(match.status) && this.processes.value.has(match.id))
      .map(({ match }) => match.id)
    // With no ids there is nothing to miss, so this counts as fresh. Otherwise a match loaded
    // after a quiet time would at once be loaded a second time.
    if (ids.length === 0 || (await this.renew(ids))) this.lastFresh = new Moment()
  }

  /**
   * Picks the cheap request or the full one by the time since the last success. If passes fail at
   * 5 and 10 seconds, both ask for changes, and the one at 15 seconds loads everything.
   */
  private async renew(matchIds: readonly number[]): Promise<boolean> {
    if (this.lastFresh.ageSeconds >= staleAfterSeconds) return this.load(matchIds)
    const result = await this.remoteService.getSimpleProcessChange(matchIds)
    if (!(result instanceof Success)) return false
    this.merge(result.data)
    return true
  }

  private async load(matchIds: readonly number[]): Promise<boolean> {
    for (const id of matchIds) this.loadingIds.add(id)
    const result = await this.remoteService.getSimpleProcess(matchIds)
    // Done before the result is examined, so that a failed match can be asked for again.
    for (const id of matchIds) this.loadingIds.delete(id)
    if (!(result instanceof Success)) return false
    const loaded = result.data.map((process) => [process.scheduleId, process] as const)
    // Reads the map after the wait and not before, so that results of other loads that finished
    // meanwhile are kept. Loaded entries come last and replace older ones.
    this.processes.next(new Map([...this.processes.value, ...loaded]))
    return true
  }

  /**
   * Adds new events to known matches of the same version and publishes at most once for the whole
   * answer. Matches with another version are collected and loaded in full, because adding events
   * cannot remove one that was taken back.
   */
  private merge(changes: readonly SimpleProcessChangeModel[]): void {
    const processes = new Map(this.processes.value)
    const takenBack: number[] = []
    let isChanged = false
    for (const { scheduleId, version, status, events } of changes) {
      const known = processes.get(scheduleId)
      if (known && known.version !== version) takenBack.push(scheduleId)
      // Also skips matches that are not known, for which the left side is undefined. After this
      // line `known` is certain to exist.
      if (known?.version !== version) continue
      const keys = new Set(known.events.map(({ key }) => key))
      // `keys.add` returns the set, which is truthy, so the filter records each key as it passes.
      // With `goal` known, the news goal, card, card yields a single card.
      const added = events.filter(({ key }) => !keys.has(key) && keys.add(key))
      // Without new events or a new status nothing is published, which spares the subscribers a
      // needless update.
      if (added.length === 0 && status === known.status) continue
      processes.set(scheduleId, { ...known, status, events: [...known.events, ...added] })
      isChanged = true
    }
    if (isChanged) this.processes.next(processes)
    // If this load fails, the old version stays in the map, so the next answer with changes shows
    // the difference again and starts another load.
    if (takenBack.length > 0) void this.load(takenBack)
  }
}
