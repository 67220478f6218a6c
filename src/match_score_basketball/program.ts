import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { IBasketballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { addScoreServices } from '#/match_score/add_score_services.ts'
import { startAlerts } from '#/match_score/alert/live_event_handle_service.ts'
import { basketballSportList } from '#/match_score_basketball/basketball_sport_list.ts'
import { matchScoreBasketballRouter } from '#/match_score_basketball/router.tsx'
import {
  IMatchScoreBasketballRemoteService,
  MatchScoreBasketballRemoteService,
} from '#/match_score_basketball/service/match_score_basketball_remote_service.ts'

export const matchScoreBasketballModule: PackageModule = {
  routes: matchScoreBasketballRouter,
  register(container) {
    container.register(
      IMatchScoreBasketballRemoteService,
      (it) =>
        new MatchScoreBasketballRemoteService(
          HttpService.createHttpClient(it),
          it.getRequired(IBasketballSelectedLeagueService),
        ),
    )
    addScoreServices(container, basketballSportList)
  },
  configure: (container) => void startAlerts(container, basketballSportList),
}
