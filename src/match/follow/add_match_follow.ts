import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import type { IdModel } from '#/core/contract/id_model.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { RecordIdsService } from '#/core/shared_service/record_ids_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { type ObjectContainer, type ServiceKey, serviceKey } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { explainFollowOutcome } from '#/match/follow/explain_follow_outcome.ts'
import type { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import {
  BasketballMatchFollowService,
  FootballMatchFollowService,
  storedBasketball,
  storedFootball,
} from '#/match/follow/match_follow_services.ts'
import {
  SportMatchFollowService,
  type SportSchedule,
  type StoredForm,
} from '#/match/follow/sport_match_follow_service.ts'
import type { LiveService } from '#/match/live/live_service.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import { BasketballMatchNotes, FootballMatchNotes, MatchNotes } from '#/match/note/match_notes.ts'
import { BasketballLiveService, FootballLiveService } from '#/match/service/live_service_keys.ts'
import { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import {
  IMatchBasketballRemoteService,
  IMatchFootballRemoteService,
  type IScheduleRemoteService,
} from '#/match/service/schedule_remote_service.ts'
import { IBasketballDAO, IFootballDAO, type MatchDAO, type StoredMatch } from '#/match/store/match_store.ts'
import { basketballFavorites } from '#/match/sync/basketball_favorites.ts'
import type { FavoriteForm } from '#/match/sync/favorite.ts'
import { footballFavorites } from '#/match/sync/football_favorites.ts'
import {
  IBasketballMatchFollowSyncService,
  IFootballMatchFollowSyncService,
  type IMatchFollowSyncService,
  MatchFollowSyncService,
} from '#/match/sync/match_follow_sync_service.ts'
import { BallWeb } from '#/ui/web/ball_web.ts'

/** The ids of the football teams that the user follows. */
export const IFootballTeamFollowService = serviceKey<RecordIdsService>('match.IFootballTeamFollowService')

interface SportParts<M extends MatchModel, S extends SportSchedule<M>, D extends StoredMatch> {
  readonly sport: SportsType
  /** Begins the keys under which the sport's choices are stored. */
  readonly storageArea: string
  readonly dao: ServiceKey<MatchDAO<D>>
  readonly favoriteForm: FavoriteForm<D>
  readonly storedForm: (container: ObjectContainer) => StoredForm<M, S, D>
  readonly scheduleRemoteService: ServiceKey<IScheduleRemoteService<S>>
  readonly liveService: ServiceKey<LiveService<M, S, IdModel, unknown, number>>
  readonly syncService: ServiceKey<IMatchFollowSyncService>
  readonly followService: ServiceKey<MatchFollowService<M, S>>
  readonly notes: ServiceKey<MatchNotes>
}

function addSport<M extends MatchModel, S extends SportSchedule<M>, D extends StoredMatch>(
  container: ObjectContainer,
  parts: SportParts<M, S, D>,
): void {
  const storageKey = (name: string) => `${parts.storageArea}.${name}_${parts.sport}`

  container.registerSingleton(
    parts.syncService,
    (it) =>
      new MatchFollowSyncService({
        form: parts.favoriteForm,
        dao: it.getRequired(parts.dao),
        remoteService: it.getRequired(IMatchRemoteService),
        loginManager: it.getRequired(IUserLoginManager),
        storage: it.getRequired(IStorage),
        ownerStorageKey: storageKey('favoritesOwner'),
      }),
  )
  container.registerSingleton(parts.followService, (it) => {
    const service = new SportMatchFollowService({
      form: parts.storedForm(it),
      dao: it.getRequired(parts.dao),
      storage: it.getRequired(IStorage),
      storageKeys: {
        followedMatchCountWithDay: storageKey('followedMatchCountWithDay'),
        mixinInactiveScheduleIds: storageKey('mixinInactiveScheduleIds'),
        newPutDbScheduleIds: storageKey('newPutDbScheduleIds'),
      },
      timeService: it.getRequired(ITimeService),
      logger: it.getRequired(ILogger),
      appService: it.getRequired(IAppService),
      appConfigService: it.getRequired(IAppConfigService),
      loginManager: it.getRequired(IUserLoginManager),
      matchRemoteService: it.getRequired(IMatchRemoteService),
      scheduleRemoteService: it.getRequired(parts.scheduleRemoteService),
      syncService: it.getRequired(parts.syncService),
      liveService: it.get(parts.liveService),
    })
    explainFollowOutcome(service, it.getRequired(IToastService))
    return service
  })
  container.registerSingleton(
    parts.notes,
    (it) =>
      new MatchNotes({
        dao: it.getRequired(parts.dao),
        syncService: it.getRequired(parts.syncService),
        followedIds: it.getRequired(parts.followService).allFollowedScheduleIdsController,
        loginManager: it.getRequired(IUserLoginManager),
        logger: it.getRequired(ILogger),
      }),
  )
}

/** Followed matches with their notes, on the phone and in the cloud. */
export function addMatchFollow(container: ObjectContainer): void {
  addSport(container, {
    sport: SportsType.football,
    storageArea: 'MatchFootball',
    dao: IFootballDAO,
    favoriteForm: footballFavorites,
    storedForm: (it) => storedFootball(it.getRequired(IFootballDAO)),
    scheduleRemoteService: IMatchFootballRemoteService,
    liveService: FootballLiveService,
    syncService: IFootballMatchFollowSyncService,
    followService: FootballMatchFollowService,
    notes: FootballMatchNotes,
  })
  addSport(container, {
    sport: SportsType.basketball,
    storageArea: 'MatchBasketball',
    dao: IBasketballDAO,
    favoriteForm: basketballFavorites,
    storedForm: () => storedBasketball,
    scheduleRemoteService: IMatchBasketballRemoteService,
    liveService: BasketballLiveService,
    syncService: IBasketballMatchFollowSyncService,
    followService: BasketballMatchFollowService,
    notes: BasketballMatchNotes,
  })
  container.registerSingleton(
    IFootballTeamFollowService,
    (it) => new RecordIdsService(it.getRequired(IStorage), 'footballTeamFollow'),
  )
}

/** Web pages follow matches too. */
export function letWebPagesFollow(container: ObjectContainer): void {
  const serviceOf = (sport: SportsType) =>
    sport === SportsType.football
      ? container.getRequired(FootballMatchFollowService)
      : container.getRequired(BasketballMatchFollowService)
  BallWeb.getFollowedMatchIds = (sport) => serviceOf(sport).allFollowedScheduleIdsController
  BallWeb.onFollowMatch = (sport, id) => serviceOf(sport).followMatch(id)
  BallWeb.onUnfollowMatch = (sport, id) => serviceOf(sport).unfollowMatch(id)
}
