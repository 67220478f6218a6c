/*
 * Gathers what basketball adds to the app: its routes, its theme, the service that opens a match
 * and the sections of two tabs.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { addPersonalizationService } from '#/match_detail/sections/add_personalization_service.ts'
import { matchDetailBasketballRouter } from '#/match_detail_basketball/router.tsx'
import {
  basketballAnalysisSections,
  basketballEventSections,
} from '#/match_detail_basketball/sections/basketball_sections.ts'
import {
  IMatchDetailBasketBallService,
  MatchDetailBasketballService,
} from '#/match_detail_basketball/service/match_detail_basketball_service.ts'
import { getMatchDetailBasketballTheme } from '#/match_detail_basketball/theme.ts'

export const matchDetailBasketballModule: PackageModule = {
  routes: matchDetailBasketballRouter,
  theme: { matchDetailBasketball: getMatchDetailBasketballTheme },
  register(container) {
    // The factory gets the container, so the HTTP client comes from that container and not from a
    // global.
    container.registerSingleton(
      IMatchDetailBasketBallService,
      (it) => new MatchDetailBasketballService(HttpService.createHttpClient(it)),
    )
    // The two lists differ in `page`, `typeName` and `collapseKey`, which keep the tabs apart.
    addPersonalizationService(container, basketballEventSections)
    addPersonalizationService(container, basketballAnalysisSections)
  },
}
