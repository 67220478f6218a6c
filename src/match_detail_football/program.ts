/*
 * Ties the football match pages into the app as one module: their routes, their theme and their
 * services. The routes and the theme are plain values, while the services are added when
 * `register` is called with a container.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { addPersonalizationService } from '#/match_detail/sections/add_personalization_service.ts'
import { matchDetailFootballRouter } from '#/match_detail_football/router.tsx'
import {
  footballAnalysisSections,
  footballEventSections,
} from '#/match_detail_football/sections/football_sections.ts'
import {
  IMatchDetailFootballService,
  MatchDetailFootballService,
} from '#/match_detail_football/service/match_detail_football_service.ts'
import { getMatchDetailFootballTheme } from '#/match_detail_football/theme.ts'

export const matchDetailFootballModule: PackageModule = {
  routes: matchDetailFootballRouter,
  theme: { matchDetailFootball: getMatchDetailFootballTheme },
  register(container) {
    // The service is made by a function that gets the container, so its HTTP client is taken from
    // the same container.
    container.registerSingleton(
      IMatchDetailFootballService,
      (it) => new MatchDetailFootballService(HttpService.createHttpClient(it)),
    )
    // The two tabs are registered separately, each with its own list of sections.
    addPersonalizationService(container, footballEventSections)
    addPersonalizationService(container, footballAnalysisSections)
  },
}
