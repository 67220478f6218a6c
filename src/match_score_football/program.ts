/*
 * Connects football scores to the app: its routes, its services and the start of its alerts.
 * Registering comes first, because the alerts are started from the same container.
 * footballSportList goes to both steps, so the services and the alerts work from the same
 * description of the sport.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { FootballMatchFollowService } from '#/match/follow/match_follow_services.ts'
import { IFootballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { addScoreServices } from '#/match_score/add_score_services.ts'
import { startAlerts } from '#/match_score/alert/live_event_handle_service.ts'
import { footballSportList } from '#/match_score_football/football_sport_list.ts'
import { matchScoreFootballRouter } from '#/match_score_football/router.tsx'
import {
  IMatchScoreFootballRemoteService,
  MatchScoreFootballRemoteService,
} from '#/match_score_football/service/match_score_football_remote_service.ts'
import {
  FootballSimpleProcessService,
  IFootballLiveSettingService,
} from '#/match_score_football/service/service_keys.ts'
import { SimpleProcessService } from '#/match_score_football/service/simple_process_service.ts'

export const matchScoreFootballModule: PackageModule = {
  routes: matchScoreFootballRouter,
  // Each factory gets the container as its argument and fetches from it what the service needs.
  register(container) {
    container.register(
      IMatchScoreFootballRemoteService,
      (it) =>
        new MatchScoreFootballRemoteService(
          HttpService.createHttpClient(it),
          it.getRequired(IFootballSelectedLeagueService),
        ),
    )
    addScoreServices(container, footballSportList)
    // A singleton, so all users of the process service share one instance and whatever it holds.
    container.registerSingleton(
      FootballSimpleProcessService,
      (it) =>
        new SimpleProcessService(
          it.getRequired(IMatchScoreFootballRemoteService),
          it.getRequired(ISportsService),
          it.getRequired(IFootballLiveSettingService),
          it.getRequired(FootballMatchFollowService),
          it.getRequired(ILogger),
        ),
    )
  },
  // The void drops the result of startAlerts, so configure returns nothing for its caller to wait
  // for.
  configure: (container) => void startAlerts(container, footballSportList),
}
