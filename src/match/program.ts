import type { PackageModule } from '#/core/contract/package_module.ts'
import { IPushService } from '#/core/contract/push_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { addMatchFollow, letWebPagesFollow } from '#/match/follow/add_match_follow.ts'
import { BasketballLeagueModel, FootballLeagueModel } from '#/match/model/league_model.ts'
import { IMatchRemoteService, MatchRemoteService } from '#/match/service/match_remote_service.ts'
import {
  BasketballMatchStickService,
  FootballMatchStickService,
  MatchStickService,
} from '#/match/service/match_stick_service.ts'
import { IPublishInfoService, PublishInfoService } from '#/match/service/publish_info_service.ts'
import {
  createMatchBasketballRemoteService,
  createMatchFootballRemoteService,
  IMatchBasketballRemoteService,
  IMatchFootballRemoteService,
} from '#/match/service/schedule_remote_service.ts'
import {
  IBasketballSelectedLeagueService,
  IFootballSelectedLeagueService,
  SelectedLeagueService,
} from '#/match/service/selected_league_service.ts'
import { addBallBasketballDbService } from '#/match/store/basketball/basketball_db_service.ts'
import { addBallFootballDbService } from '#/match/store/football/football_db_service.ts'

export const matchModule: PackageModule = {
  register(container) {
    addBallFootballDbService(container)
    addBallBasketballDbService(container)
    container.register(
      IMatchRemoteService,
      (it) =>
        new MatchRemoteService(
          HttpService.createHttpClient(it, HttpRequestUrlType.api),
          it.getRequired(IPushService),
        ),
    )
    container.registerSingleton(
      IPublishInfoService,
      (it) => new PublishInfoService(it.getRequired(IMatchRemoteService), it.getRequired(ILogger)),
    )
    container.register(IMatchFootballRemoteService, (it) =>
      createMatchFootballRemoteService(HttpService.createHttpClient(it)),
    )
    container.register(IMatchBasketballRemoteService, (it) =>
      createMatchBasketballRemoteService(HttpService.createHttpClient(it)),
    )
    container.registerSingleton(
      IFootballSelectedLeagueService,
      (it) =>
        new SelectedLeagueService(
          it.getRequired(IStorage),
          'MatchFootball.selectedLeagues_1',
          FootballLeagueModel,
        ),
    )
    container.registerSingleton(
      IBasketballSelectedLeagueService,
      (it) =>
        new SelectedLeagueService(
          it.getRequired(IStorage),
          'MatchBasketball.selectedLeagues_2',
          BasketballLeagueModel,
        ),
    )
    container.registerSingleton(
      FootballMatchStickService,
      (it) => new MatchStickService(it.getRequired(IStorage), 'MatchScoreFootball.stickedScheduleIds_1'),
    )
    container.registerSingleton(
      BasketballMatchStickService,
      (it) => new MatchStickService(it.getRequired(IStorage), 'MatchScoreBasketball.stickedScheduleIds_2'),
    )
    addMatchFollow(container)
  },
  configure: letWebPagesFollow,
}
