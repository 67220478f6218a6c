/*
 * Registers the match services in the container and names `letWebPagesFollow` as the module's
 * configure step. The factories get their dependencies from the container, so services are tied
 * together by their keys and not by variables here. `IPushService`, `ILogger` and `IStorage` are
 * asked for with `getRequired` but not visibly registered here, so they must be in the container
 * by the time a factory needs them.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { IPushService } from '#/core/contract/push_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { RecordIdsService } from '#/core/service/record_ids_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { addSportServices } from '#/match/add_sport_services.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { letWebPagesFollow } from '#/match/follow/let_web_pages_follow.ts'
import { IFootballTeamFollowService } from '#/match/follow/match_follow_services.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { IMatchRemoteService, MatchRemoteService } from '#/match/service/match_remote_service.ts'
import { IPublishInfoService, PublishInfoService } from '#/match/service/publish_info_service.ts'
import {
  createMatchBasketballRemoteService,
  createMatchFootballRemoteService,
  IMatchBasketballRemoteService,
  IMatchFootballRemoteService,
} from '#/match/service/schedule_remote_service.ts'
import { addBallBasketballDbService } from '#/match/store/basketball/basketball_db_service.ts'
import { addBallFootballDbService } from '#/match/store/football/football_db_service.ts'

export const matchModule: PackageModule = {
  register(container) {
    addBallFootballDbService(container)
    addBallBasketballDbService(container)
    // This client is created for the `api` URL type. The football and basketball services below
    // pass no type and so get the default of `createHttpClient`.
    container.register(
      IMatchRemoteService,
      (it) =>
        new MatchRemoteService(
          HttpService.createHttpClient(it, HttpRequestUrlType.api),
          it.getRequired(IPushService),
        ),
    )
    // Takes the remote service by its key, so a different registration of `IMatchRemoteService`
    // reaches this one too.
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
    // Both sports go through the same function and differ only in the description passed to it.
    addSportServices(container, footballMatches)
    addSportServices(container, basketballMatches)
    // The string is what sets this record apart from any other `RecordIdsService` on the same
    // storage.
    container.registerSingleton(
      IFootballTeamFollowService,
      (it) => new RecordIdsService(it.getRequired(IStorage), 'footballTeamFollow'),
    )
  },
  configure: letWebPagesFollow,
}
