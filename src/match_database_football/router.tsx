import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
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
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

export const matchDatabaseFootballRouter: RouteTable = {
  ...route(MatchDatabaseFootballDatabaseMain, () => <UnfinishedPage />),
  ...route(MatchDatabaseFootballSearchResult, () => <UnfinishedPage />),
  ...route(MatchDatabaseFootballCountryResult, () => <UnfinishedPage />),
  ...route(MatchDatabaseFootballLeagueResult, () => <UnfinishedPage />),
  ...route(MatchDatabaseFootballDetailMain, () => <UnfinishedPage />),
  ...route(MatchDatabaseFootballPlayerInfo, () => <UnfinishedPage />),
}
