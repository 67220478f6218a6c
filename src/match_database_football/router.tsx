/*
 * Maps the pages of the football database to the components that draw them. The search and league
 * pages come from code that takes the sport as a prop, so they are wrapped here to hand over
 * `footballDatabase`. The other components are registered as they are.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { LeagueResultPage } from '#/match_database/result/league_result_page.tsx'
import { SearchResultPage } from '#/match_database/result/search_result_page.tsx'
import { footballDatabase } from '#/match_database_football/football_database.ts'
import { CountryResultPage } from '#/match_database_football/home/country_result_page.tsx'
import { FootballDatabaseMainPage } from '#/match_database_football/home/football_database_main_page.tsx'
import {
  MatchDatabaseFootballCountryResult,
  MatchDatabaseFootballLeagueResult,
  MatchDatabaseFootballSearchResult,
} from '#/match_database_football/routes.ts'
import {
  MatchDatabaseFootballDatabaseMain,
  MatchDatabaseFootballDetailMain,
  MatchDatabaseFootballPlayerInfo,
} from '#/pages/match_database_football.ts'

/**
 * The dynamic import keeps this page's module out of the static imports of the table. `then` picks
 * the named export, since the import itself gives the whole module.
 */
const FootballDetailMainPage = lazyScreen(() =>
  import('./league/football_detail_main_page.tsx').then((file) => file.FootballDetailMainPage),
)

/**
 * Loaded in the same way as the detail page, apart from it.
 */
const PlayerInfoPage = lazyScreen(() =>
  import('./player/player_info_page.tsx').then((file) => file.PlayerInfoPage),
)

/**
 * The entries are spread into one object, so if two had the same key, the later one would win.
 */
export const matchDatabaseFootballRouter: RouteTable = {
  ...route(MatchDatabaseFootballDatabaseMain, FootballDatabaseMainPage),
  ...route(MatchDatabaseFootballSearchResult, ({ keyword }) => (
    <SearchResultPage sport={footballDatabase} keyword={keyword} />
  )),
  ...route(MatchDatabaseFootballCountryResult, CountryResultPage),
  ...route(MatchDatabaseFootballLeagueResult, (page) => (
    <LeagueResultPage sport={footballDatabase} {...page} />
  )),
  ...route(MatchDatabaseFootballDetailMain, FootballDetailMainPage),
  ...route(MatchDatabaseFootballPlayerInfo, PlayerInfoPage),
}
