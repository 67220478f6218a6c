/*
 * Fills in the steps that the shared follow service leaves to a sport: reading and writing the
 * match store, loading schedules, and telling the server and the cloud about a follow. What
 * differs between the sports comes in through `sport`, so one class serves both. Schedules from
 * the server are merged with the stored rows before they are written, because the store holds
 * details that a refresh must not lose.
 */
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { MatchFollowService, type MatchFollowServiceOptions } from '#/match/follow/match_follow_service.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import type { IScheduleRemoteService } from '#/match/service/schedule_remote_service.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import type { MatchDAO, StoredMatch } from '#/match/store/match_store.ts'
import { toDbLeague } from '#/match/store/stored_league.ts'
import type { IMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'

/**
 * The two omitted options aren't for the caller to pass: the constructor takes them from
 * `syncService`.
 */
export interface SportMatchFollowServiceOptions<S extends SportSchedule, D extends StoredMatch>
  extends Omit<MatchFollowServiceOptions<S['match'], S>, 'syncProgress' | 'storeTurns'> {
  sport: SportMatches<S, D>
  dao: MatchDAO<D>
  appService: IAppService
  appConfigService: IAppConfigService
  loginManager: IUserLoginManager
  matchRemoteService: IMatchRemoteService
  scheduleRemoteService: IScheduleRemoteService<S>
  syncService: IMatchFollowSyncService
}

/** The followed matches of either sport: kept in its match store, and told to its servers. */
export class SportMatchFollowService<
  S extends SportSchedule,
  D extends StoredMatch,
> extends MatchFollowService<S['match'], S> {
  /**
   * This is unset until `super` returns, so the base constructor can't use the overrides that read
   * it.
   */
  private readonly parts: SportMatchFollowServiceOptions<S, D>

  constructor(options: SportMatchFollowServiceOptions<S, D>) {
    // The base class gets the very objects that the sync service holds, so both work with the same
    // progress and the same turns at the store.
    const { progress, storeTurns } = options.syncService
    super({ ...options, syncProgress: progress, storeTurns })
    this.parts = options
  }

  protected get isLoggedIn(): boolean {
    return this.parts.loginManager.user.value !== undefined
  }

  /**
   * Without a user the comparison gives false, so someone who is logged out counts as non-VIP.
   */
  protected get isVip(): boolean {
    return this.parts.loginManager.user.value?.isVip === true
  }

  protected get nonVipMaxFollowMatchCount(): number | undefined {
    return this.parts.appConfigService.nonVipMaxFollowMatchCount.value
  }

  /**
   * The call goes to the imported helper, not back to this method, which would need `this`.
   */
  protected isOver({ status }: S['match']): boolean {
    return isOver(status)
  }

  /**
   * A row that can't be converted is left out of the result but stays in the store.
   */
  protected async getAllMatchesFromDb(): Promise<S['match'][]> {
    return convertReadable(await this.parts.dao.getAllMatches(), this.parts.sport.toMatchModel)
  }

  /**
   * Returns what was written, which can be less than what came in. Say 1 is followed and stored, 2
   * is followed but no longer stored, and 3 is neither: 1 is merged with its row, 2 is dropped and
   * 3 is saved as new.
   */
  protected async saveSchedulesToDb(schedules: S[]): Promise<S[]> {
    const { dao, sport } = this.parts
    const stored = new Map<number, D>()
    for (const match of await dao.getMatchesByIds(schedules.map(({ match }) => match.id)))
      stored.set(match.id, match)
    const followed = new Set(this.allFollowedScheduleIdsController.value)
    const saved = schedules
      // One that is missing was taken away by the cloud a moment ago: a refresh must not bring it back.
      .filter(({ match: { id } }) => stored.has(id) || !followed.has(id))
      .map((schedule) => {
        // The merged schedule is also what the caller gets back, so the screen and the store
        // agree.
        const known = stored.get(schedule.match.id)
        return known ? { ...schedule, match: sport.withStored(schedule.match, known) } : schedule
      })

    // One time for the whole batch, taken after the rows were read.
    const now = new Date()
    // Each write waits for the one before. If the countries or leagues fail, the error ends the
    // method before any match of this batch is written.
    await sport.saveMore?.(dao, saved)
    await dao.insertLeagueList(saved.map(({ league }) => toDbLeague(league)))
    await dao.insertMatchList(
      saved.map(({ match }) => {
        const known = stored.get(match.id)
        const row = sport.toDbMatch(match, now)
        // The time of the follow tells the cloud who is right.
        return known ? { ...row, updateTime: known.updateTime } : row
      }),
    )
    return saved
  }

  protected deleteMatchesFromDb(ids: number[]): Promise<void> {
    return this.parts.dao.deleteMatchList(ids)
  }

  /** A match that the server has in a form unknown to this version comes as it is stored. */
  protected async loadSchedulesWith(ids: number[]): Promise<S[]> {
    const { appService, dao, sport, scheduleRemoteService } = this.parts
    const list = await scheduleRemoteService.getScheduleList(appService.languageType.value!, ids)
    const { schedules, unreadableIds } = dataOrThrow(list)
    // With nothing unreadable, the store needn't be asked.
    if (unreadableIds.length === 0) return [...schedules]
    // A schedule holds more than its match, so the league and the country are requested along with
    // the row.
    const include = { isIncludeLeague: true, isIncludeCountry: true }
    const stored = await dao.getMatchesByIds(unreadableIds, include)
    // The stored ones go to the end, so the result doesn't keep the order of `ids`: for 1, 2, 3
    // with 2 unreadable it is 1, 3, 2.
    return [...schedules, ...convertReadable(stored, sport.toScheduleModel)]
  }

  /**
   * A failed result is turned into a rejection. Without that, the caller would take a refusal by
   * the server for a success.
   */
  protected async setFollowStatusToServer(id: number, isFollowed: boolean): Promise<void> {
    dataOrThrow(
      await this.parts.matchRemoteService.setIsFollowMatch(this.parts.sport.sportsType, id, isFollowed),
    )
  }

  protected updateToCloud(id: number): Promise<void> {
    return this.parts.syncService.updateToCloud([id])
  }

  protected deleteFromCloud(id: number): Promise<void> {
    return this.parts.syncService.deleteFromCloud([id])
  }
}
