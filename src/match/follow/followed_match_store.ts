import type { Observable } from 'rxjs'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { ScheduleModel } from '#/core/contract/id_model.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { IScheduleRemoteService } from '#/match/service/schedule_remote_service.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import type { MatchDAO, StoredMatch } from '#/match/store/match_store.ts'
import { toDbLeague } from '#/match/store/stored_league.ts'

/** The followed matches of one sport. They are stored on the phone and brought up to date by the servers. */
export interface IFollowedMatchStore<M extends MatchModel, S extends ScheduleModel<M>> {
  /** Emits when the phone has lost all followed matches, because their database was damaged. */
  readonly emptied: Observable<void>
  getAll(): Promise<M[]>
  /** The rows as they were last stored. */
  read(ids: readonly number[]): Promise<S[]>
  /**
   * Stores the rows and returns them as they should be shown. A match that is stored already keeps the time when it was
   * followed. `followedIds` are the matches that are expected to be stored already.
   */
  save(schedules: readonly S[], followedIds: readonly number[]): Promise<S[]>
  delete(ids: readonly number[]): Promise<void>
  /**
   * Loads the rows from the servers and throws if that fails. A match in a format that this version can't read comes
   * from the phone instead.
   */
  load(ids: readonly number[]): Promise<S[]>
}

export interface FollowedMatchStoreOptions<S extends SportSchedule, D extends StoredMatch> {
  sport: SportMatches<S, D>
  dao: MatchDAO<D>
  remoteService: IScheduleRemoteService<S>
  appService: Pick<IAppService, 'languageType'>
  timeService: Pick<ITimeService, 'now'>
}

export class FollowedMatchStore<S extends SportSchedule, D extends StoredMatch>
  implements IFollowedMatchStore<S['match'], S>
{
  private readonly options: FollowedMatchStoreOptions<S, D>

  constructor(options: FollowedMatchStoreOptions<S, D>) {
    this.options = options
  }

  get emptied(): Observable<void> {
    return this.options.dao.emptied
  }

  async getAll(): Promise<S['match'][]> {
    const { dao, sport } = this.options
    return convertReadable(await dao.getAllMatches(), sport.toMatchModel)
  }

  async read(ids: readonly number[]): Promise<S[]> {
    const { dao, sport } = this.options
    const stored = await dao.getMatchesByIds(ids, { isIncludeLeague: true, isIncludeCountry: true })
    return convertReadable(stored, sport.toScheduleModel)
  }

  async save(schedules: readonly S[], followedIds: readonly number[]): Promise<S[]> {
    const { dao, sport } = this.options
    const stored = new Map<number, D>()
    for (const match of await dao.getMatchesByIds(schedules.map(({ match }) => match.id)))
      stored.set(match.id, match)
    const followed = new Set(followedIds)
    const saved = schedules
      // A followed match that is missing here was just deleted by the sync with the cloud. A refresh must not bring it
      // back.
      .filter(({ match: { id } }) => stored.has(id) || !followed.has(id))
      .map((schedule) => {
        const known = stored.get(schedule.match.id)
        return known ? { ...schedule, match: sport.withStored(schedule.match, known) } : schedule
      })

    const now = this.options.timeService.now()
    await sport.saveMore?.(dao, saved)
    await dao.insertLeagueList(saved.map(({ league }) => toDbLeague(league)))
    await dao.insertMatchList(
      saved.map(({ match }) => {
        const known = stored.get(match.id)
        const row = sport.toDbMatch(match, now)
        // The sync with the cloud compares the time of the follow to decide which side is newer.
        return known ? { ...row, updateTime: known.updateTime } : row
      }),
    )
    return saved
  }

  delete(ids: readonly number[]): Promise<void> {
    return this.options.dao.deleteMatchList(ids)
  }

  async load(ids: readonly number[]): Promise<S[]> {
    const { appService, remoteService } = this.options
    const list = await remoteService.getScheduleList(appService.languageType.value!, ids)
    const { schedules, unreadableIds } = dataOrThrow(list)
    return unreadableIds.length > 0 ? [...schedules, ...(await this.read(unreadableIds))] : [...schedules]
  }
}
