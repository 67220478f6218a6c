import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { ScheduleModel } from '#/core/contract/id_model.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { MatchFollowService, type MatchFollowServiceOptions } from '#/match/follow/match_follow_service.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import type { LeagueModel } from '#/match/model/league_model.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import type { IScheduleRemoteService } from '#/match/service/schedule_remote_service.ts'
import type { MatchDAO, StoredMatch } from '#/match/store/match_store.ts'
import { toDbLeague } from '#/match/store/stored_league.ts'
import type { IMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'

export interface SportSchedule<M extends MatchModel> extends ScheduleModel<M> {
  readonly league: LeagueModel
}

/** How a sport keeps its matches. */
export interface StoredForm<M extends MatchModel, S extends SportSchedule<M>, D extends StoredMatch> {
  readonly sport: SportsType
  toMatchModel(stored: D): M
  /** Of a match that was read with its league. */
  toScheduleModel(stored: D): S
  toDbMatch(match: M, updateTime: Date): D
  /** The match with what only the phone knows about it. */
  withStored(match: M, stored: D): M
  /** What belongs to the matches besides their leagues. */
  saveMore?(schedules: readonly S[]): Promise<void>
}

export interface SportMatchFollowServiceOptions<
  M extends MatchModel,
  S extends SportSchedule<M>,
  D extends StoredMatch,
> extends Omit<MatchFollowServiceOptions<M, S>, 'syncProgress' | 'storeTurns'> {
  form: StoredForm<M, S, D>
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
  M extends MatchModel,
  S extends SportSchedule<M>,
  D extends StoredMatch,
> extends MatchFollowService<M, S> {
  private readonly sport: SportMatchFollowServiceOptions<M, S, D>

  constructor(options: SportMatchFollowServiceOptions<M, S, D>) {
    const { progress, storeTurns } = options.syncService
    super({ ...options, syncProgress: progress, storeTurns })
    this.sport = options
  }

  protected get isLoggedIn(): boolean {
    return this.sport.loginManager.user.value !== undefined
  }

  protected get isVip(): boolean {
    return this.sport.loginManager.user.value?.isVip === true
  }

  protected get nonVipMaxFollowMatchCount(): number | undefined {
    return this.sport.appConfigService.nonVipMaxFollowMatchCount.value
  }

  protected isOver({ status }: M): boolean {
    return isOver(status)
  }

  protected async getAllMatchesFromDb(): Promise<M[]> {
    return convertReadable(await this.sport.dao.getAllMatches(), this.sport.form.toMatchModel)
  }

  protected async saveSchedulesToDb(schedules: S[]): Promise<S[]> {
    const { dao, form } = this.sport
    const stored = new Map<number, D>()
    for (const match of await dao.getMatchesByIds(schedules.map(({ match }) => match.id)))
      stored.set(match.id, match)
    const followed = new Set(this.allFollowedScheduleIdsController.value)
    const saved = schedules
      // One that is missing was taken away by the cloud a moment ago: a refresh must not bring it back.
      .filter(({ match: { id } }) => stored.has(id) || !followed.has(id))
      .map((schedule) => {
        const known = stored.get(schedule.match.id)
        return known ? { ...schedule, match: form.withStored(schedule.match, known) } : schedule
      })

    const now = new Date()
    await form.saveMore?.(saved)
    await dao.insertLeagueList(saved.map(({ league }) => toDbLeague(league)))
    await dao.insertMatchList(
      saved.map(({ match }) => {
        const known = stored.get(match.id)
        const row = form.toDbMatch(match, now)
        // The time of the follow tells the cloud who is right.
        return known ? { ...row, updateTime: known.updateTime } : row
      }),
    )
    return saved
  }

  protected deleteMatchesFromDb(ids: number[]): Promise<void> {
    return this.sport.dao.deleteMatchList(ids)
  }

  /** A match that the server has in a form unknown to this version comes as it is stored. */
  protected async loadSchedulesWith(ids: number[]): Promise<S[]> {
    const { appService, dao, form, scheduleRemoteService } = this.sport
    const list = await scheduleRemoteService.getScheduleList(appService.languageType.value!, ids)
    const { schedules, unreadableIds } = dataOrThrow(list)
    if (unreadableIds.length === 0) return [...schedules]
    const include = { isIncludeLeague: true, isIncludeCountry: true }
    const stored = await dao.getMatchesByIds(unreadableIds, include)
    return [...schedules, ...convertReadable(stored, form.toScheduleModel)]
  }

  protected async setFollowStatusToServer(id: number, isFollowed: boolean): Promise<void> {
    dataOrThrow(await this.sport.matchRemoteService.setIsFollowMatch(this.sport.form.sport, id, isFollowed))
  }

  protected updateToCloud(id: number): Promise<void> {
    return this.sport.syncService.updateToCloud([id])
  }

  protected deleteFromCloud(id: number): Promise<void> {
    return this.sport.syncService.deleteFromCloud([id])
  }
}
