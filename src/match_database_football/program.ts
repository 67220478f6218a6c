/*
 * Describes the football database to the app as a module: its routes, its theme and the services
 * that it registers. The services are given as factories, which take what they need, such as the
 * storage, from the container.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { RecordIdsService } from '#/core/service/record_ids_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { DatabaseContentService } from '#/match_database/service/database_content_service.ts'
import { sportDatabases } from '#/match_database/sport_database.ts'
import {
  FootballDatabaseContentService,
  footballDatabase,
} from '#/match_database_football/football_database.ts'
import { IFootballDataBaseRecentViewedService } from '#/match_database_football/recent_viewed.ts'
import { matchDatabaseFootballRouter } from '#/match_database_football/router.tsx'
import { getFootballDatabaseContent } from '#/match_database_football/service/football_database_content.ts'
import { getMatchDatabaseFootballTheme } from '#/match_database_football/theme.ts'

/**
 * The limit given to the service that records recently viewed ids.
 */
const mostRecent = 8

export const matchDatabaseFootballModule: PackageModule = {
  routes: matchDatabaseFootballRouter,
  theme: { matchDatabaseFootball: getMatchDatabaseFootballTheme },
  register(container) {
    // Registered under football's own key in `sportDatabases`, so that code for several sports can
    // find it by its sport.
    container.registerSingleton(sportDatabases[SportsType.football], () => footballDatabase)
    container.registerSingleton(FootballDatabaseContentService, (it) => {
      // Created once per service, so that all its loads share one client, while the language comes
      // with each load.
      const client = HttpService.createHttpClient(it)
      return new DatabaseContentService(
        it.getRequired(IAppService),
        it.getRequired(IStorage),
        'MatchDatabaseFootball.databaseContent_SportsType.football',
        (language) => getFootballDatabaseContent(client, language),
      )
    })
    // The text below names the entry in the storage. If it changed, the ids stored under the old
    // name would no longer be found.
    container.registerSingleton(
      IFootballDataBaseRecentViewedService,
      (it) =>
        new RecordIdsService(
          it.getRequired(IStorage),
          'MatchDatabaseFootball.footballDatabaseRecentViewed',
          mostRecent,
        ),
    )
  },
}
