/*
 * Plugs the basketball database into the app: its routes, and two singletons in the container. One
 * is the sport's description under the key of its sport type, the other the service that supplies
 * the index of countries and leagues.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { DatabaseContentService } from '#/match_database/service/database_content_service.ts'
import { sportDatabases } from '#/match_database/sport_database.ts'
import {
  BasketballDatabaseContentService,
  basketballDatabase,
} from '#/match_database_basketball/basketball_database.ts'
import { matchDatabaseBasketballRouter } from '#/match_database_basketball/router.tsx'
import { getBasketballDatabaseContent } from '#/match_database_basketball/service/basketball_database_content.ts'

export const matchDatabaseBasketballModule: PackageModule = {
  routes: matchDatabaseBasketballRouter,
  register(container) {
    container.registerSingleton(sportDatabases[SportsType.basketball], () => basketballDatabase)
    // The client is made once for the service and shared by all its loads. The language isn't
    // fixed here: it is passed in with each load, so one service can serve several languages.
    container.registerSingleton(BasketballDatabaseContentService, (it) => {
      const client = HttpService.createHttpClient(it)
      return new DatabaseContentService(
        it.getRequired(IAppService),
        it.getRequired(IStorage),
        'MatchDatabaseBasketball.databaseContent_SportsType.basketball',
        (language) => getBasketballDatabaseContent(client, language),
      )
    })
  },
}
