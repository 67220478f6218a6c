import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { TimestampSchema, timestampFromDate, timestampFromMs, timestampMs } from '@bufbuild/protobuf/wkt'
import { vi } from 'vitest'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { DbContext } from '#/core/sqlite/db_context.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { InjectorObjectContainer } from '#/framework/vq/object_container.ts'
import { type Failure, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { addSportServices } from '#/match/add_sport_services.ts'
import { FootballMatchFollowService } from '#/match/follow/match_follow_services.ts'
import { footballMatches } from '#/match/football_matches.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FootballMatchNotes } from '#/match/note/match_notes.ts'
import {
  MatchFavorites_CompareResponseSchema,
  type MatchFavorites_FavoriteItem_OddsItemSchema,
  type MatchFavorites_FavoriteItemSchema,
  MatchFavorites_UserFavoritesSchema,
} from '#/match/protos/match_favorites_pb.ts'
import { type CompareRequest, IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { IMatchFootballRemoteService, type ScheduleList } from '#/match/service/schedule_remote_service.ts'
import { FootballDAO } from '#/match/store/football/football_dao.ts'
import { footballDbUpgrades } from '#/match/store/football/football_db_service.ts'
import { IFootballDAO } from '#/match/store/match_store.ts'
import { IFootballMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'

const matchTime = new Date('2024-03-03T20:00:00')

/** For tests: a football match that has not begun. */
export const scheduleOf = (id: number): FootballScheduleModel => ({
  league: { id: 36, shortName: '英超', fullName: '英格兰超级联赛', isHot: true },
  country: { id: 1, name: '英格兰' },
  match: {
    id,
    status: 0,
    leagueId: 36,
    countryId: 1,
    matchTime,
    homeTeam: `主${id}`,
    awayTeam: `客${id}`,
    homeTeamId: id * 10,
  },
})

interface CloudFavorite {
  readonly note?: string
  readonly lines?: MessageInitShape<typeof MatchFavorites_FavoriteItem_OddsItemSchema>[]
  readonly time: number
}

const msOf = (time: MessageInitShape<typeof TimestampSchema> | undefined) =>
  time ? timestampMs(create(TimestampSchema, time)) : 0

/** For tests: a cloud with the football favourites of every account. Of two changes, the later one wins. */
export class Cloud {
  /** The requests that the cloud got, each with the name of its device. */
  readonly requests: string[] = []
  failure: Failure | undefined
  /** If set, the cloud never answers. */
  isSilent = false
  /** How far the cloud's clock is ahead of the phones' clocks. */
  aheadMs = 0
  /** What the match servers answer to a request for matches by id. */
  schedules: (
    ids: readonly number[],
  ) => ScheduleList<FootballScheduleModel> | Promise<ScheduleList<FootballScheduleModel>> = (ids) => ({
    schedules: ids.map(scheduleOf),
    unreadableIds: [],
  })
  /** The matches for which each device gets alerts. */
  readonly alerts = new Map<string, Set<number>>()
  private readonly favorites = new Map<number, Map<number, CloudFavorite>>()
  private readonly deleted = new Map<string, number>()

  of(userId: number): Map<number, CloudFavorite> {
    const favorites = this.favorites.get(userId) ?? new Map<number, CloudFavorite>()
    this.favorites.set(userId, favorites)
    return favorites
  }

  /** The notes of a user, by match id. */
  notesOf(userId: number): Record<number, string | undefined> {
    return Object.fromEntries([...this.of(userId)].map(([id, { note }]) => [id, note]))
  }

  /** The remote service with which one device reaches the cloud. */
  reachedBy(device: string): Partial<IMatchRemoteService> {
    const answer = async <T>(request: string, work: () => T) => {
      this.requests.push(`${device}: ${request}`)
      await new Promise((resolve) => !this.isSilent && setTimeout(resolve, 100))
      const outcome = this.failure ?? new Success(work())
      await new Promise((resolve) => setTimeout(resolve, 1))
      return outcome
    }
    return {
      setIsFollowMatch: (_sport, id, isFollowed) =>
        answer(`alerts ${isFollowed ? 'on' : 'off'} ${id}`, () => {
          const alerted = this.alerts.get(device) ?? new Set()
          this.alerts.set(device, alerted)
          if (isFollowed) alerted.add(id)
          else alerted.delete(id)
        }),
      compareFavorites: ({ userId = 0, idTimes = [] }) =>
        answer('compare', () => this.compare(userId, idTimes)),
      downloadFavorites: (id, _sport, userId) =>
        answer(`pull ${id}`, () =>
          create(MatchFavorites_UserFavoritesSchema, { items: [this.itemOf(userId, Number(id))] }),
        ),
      uploadFavorites: ({ userId = 0, items = [] }) =>
        answer(`push ${items.map((item) => item.scheduleId)}`, () => {
          for (const { scheduleId = 0, note, pankous, updateTime } of items) {
            this.deleted.delete(`${userId} ${scheduleId}`)
            this.of(userId).set(scheduleId, { note, lines: pankous, time: msOf(updateTime) })
          }
        }),
      deleteFavorites: (ids, _sport, userId) =>
        answer(`delete ${ids}`, () => {
          for (const id of ids) {
            this.of(userId).delete(id)
            this.deleted.set(`${userId} ${id}`, this.now())
          }
        }),
      updateFavoriteNote: (note, id, _sport, userId) =>
        answer(`note ${id} ${note}`, () =>
          this.of(userId).set(id, { ...this.of(userId).get(id), note: note ?? '', time: this.now() }),
        ),
      dispose() {},
    }
  }

  private now(): number {
    return Date.now() + this.aheadMs
  }

  private compare(userId: number, idTimes: CompareRequest['idTimes'] = []) {
    const cloud = this.of(userId)
    const phone = new Map(idTimes.map(({ scheduleId = 0, updateTime }) => [scheduleId, msOf(updateTime)]))
    const deletedAt = (id: number) => this.deleted.get(`${userId} ${id}`) ?? 0
    const timeOf = (id: number) => cloud.get(id)?.time ?? -1
    const ids = [...phone.keys()]
    const gone = ids.filter((id) => deletedAt(id) > phone.get(id)!)
    return create(MatchFavorites_CompareResponseSchema, {
      deleteItems: gone.map((id) => ({ scheduleId: id, delTime: timestampFromMs(deletedAt(id)) })),
      uploadScheduleIds: ids.filter((id) => phone.get(id)! > timeOf(id) && !gone.includes(id)),
      downloadKeys: [...cloud.keys()].filter((id) => timeOf(id) > (phone.get(id) ?? -1)).map(String),
    })
  }

  private itemOf(userId: number, id: number): MessageInitShape<typeof MatchFavorites_FavoriteItemSchema> {
    const { note, lines, time } = this.of(userId).get(id)!
    const match = {
      scheduleId: id,
      sclassId: 36,
      sclassName: '英超',
      matchTime: timestampFromDate(matchTime),
      home: { teamName: `主${id}` },
      guest: { teamName: `客${id}` },
    }
    return { match, note, pankous: lines, updateTime: timestampFromMs(time) }
  }
}

/** For tests: a phone with the app. Its files and settings stay when the app restarts. */
export class Device {
  readonly user = new ValueSubject<CurrentUser | undefined>(undefined)
  private readonly phone = new Map<string, string>()
  readonly name: string
  private readonly cloud: Cloud
  private app: ReturnType<Device['start']>

  constructor(name: string, cloud: Cloud) {
    this.name = name
    this.cloud = cloud
    this.app = this.start()
  }

  get dao() {
    return this.app.getRequired(IFootballDAO)
  }
  get followService() {
    return this.app.getRequired(FootballMatchFollowService)
  }
  get syncService() {
    return this.app.getRequired(IFootballMatchFollowSyncService)
  }
  get notes() {
    return this.app.getRequired(FootballMatchNotes)
  }
  get alerts() {
    return this.app.getRequired(footballMatches.alerts)
  }
  get followedIds() {
    return this.followService.allFollowedScheduleIdsController.value
  }

  hearTimeOfCloud(): void {
    this.app
      .getRequired(ITimeService)
      .setServerTime(new Date(Math.floor((Date.now() + this.cloud.aheadMs) / 1000) * 1000))
  }

  login(userId: number | undefined): void {
    this.user.next(userId === undefined ? undefined : ({ userId, isVip: true } as CurrentUser))
  }

  async restart(): Promise<void> {
    this.followService.dispose()
    this.syncService.dispose()
    this.app = this.start()
    await vi.advanceTimersByTimeAsync(1000)
  }

  async sync(): Promise<void> {
    const run = this.syncService.sync()
    await vi.advanceTimersByTimeAsync(5000)
    await run
  }

  private start() {
    const container = new InjectorObjectContainer()
    const logger = { d() {}, e: (message: unknown, error: unknown) => console.error(message, error) }
    const files = new DbContext(`${this.name}.db`, footballDbUpgrades)
    const getScheduleList = async (_language: LanguageType, ids: readonly number[]) =>
      new Success(await this.cloud.schedules(ids))
    const services = [
      [ILogger, logger],
      [IStorage, memoryStorage(this.phone)],
      [ITimeService, new TimeService()],
      [IAppService, { languageType: new ValueSubject(LanguageType.mandarin) }],
      [IAppConfigService, { nonVipMaxFollowMatchCount: new ValueSubject() }],
      [IToastService, { show() {} }],
      [ICurrentUserService, { user: this.user }],
      [IMatchRemoteService, this.cloud.reachedBy(this.name)],
      [IMatchFootballRemoteService, { getScheduleList }],
      [IFootballDAO, new FootballDAO(files, logger)],
    ] as const
    for (const [key, service] of services) container.registerSingleton<unknown>(key, () => service)
    addSportServices(container, footballMatches)
    // The home page gets this service at the start of the app.
    container.getRequired(FootballMatchFollowService)
    return container
  }
}
