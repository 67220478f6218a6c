/*
 * Connects the four pages of the basketball database with their screens. The two result screens
 * come from the shared database code and learn through `sport` which sport they show. The main
 * page is imported directly, the detail page on demand.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { LeagueResultPage } from '#/match_database/result/league_result_page.tsx'
import { SearchResultPage } from '#/match_database/result/search_result_page.tsx'
import { basketballDatabase } from '#/match_database_basketball/basketball_database.ts'
import { BasketballDatabaseMainPage } from '#/match_database_basketball/home/basketball_database_main_page.tsx'
import {
  MatchDatabaseBasketballLeagueResult,
  MatchDatabaseBasketballSearchResult,
} from '#/match_database_basketball/routes.ts'
import {
  MatchDatabaseBasketballDatabaseMain,
  MatchDatabaseBasketballDetailMain,
} from '#/pages/match_database_basketball.ts'

/**
 * The dynamic import keeps the detail page in a chunk of its own. A static import of that file
 * here would pull it back into this one.
 */
const BasketballDetailMainPage = lazyScreen(() =>
  import('./league/basketball_detail_main_page.tsx').then((file) => file.BasketballDetailMainPage),
)

/**
 * The results of `route` are merged into one table, so two entries with the same key would leave
 * only the later one.
 */
export const matchDatabaseBasketballRouter: RouteTable = {
  ...route(MatchDatabaseBasketballDatabaseMain, BasketballDatabaseMainPage),
  ...route(MatchDatabaseBasketballSearchResult, ({ keyword }) => (
    <SearchResultPage sport={basketballDatabase} keyword={keyword} />
  )),
  ...route(MatchDatabaseBasketballLeagueResult, (page) => (
    <LeagueResultPage sport={basketballDatabase} {...page} />
  )),
  ...route(MatchDatabaseBasketballDetailMain, BasketballDetailMainPage),
}
