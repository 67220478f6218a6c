import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { addScoreServices } from '#/match/score_kit/add_score_services.ts'
import { IFootballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { footballScores } from '#/match_score_football/football_scores.ts'
import { matchScoreFootballRouter } from '#/match_score_football/router.tsx'
import {
  IMatchScoreFootballRemoteService,
  MatchScoreFootballRemoteService,
} from '#/match_score_football/service/match_score_football_remote_service.ts'

export const matchScoreFootballModule: PackageModule = {
  routes: matchScoreFootballRouter,
  register(container) {
    container.register(
      IMatchScoreFootballRemoteService,
      (it) =>
        new MatchScoreFootballRemoteService(
          HttpService.createHttpClient(it),
          it.getRequired(IFootballSelectedLeagueService),
        ),
    )
    addScoreServices(container, footballScores)
  },
}
