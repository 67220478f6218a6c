import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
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

const FootballDetailMainPage = lazyScreen(() =>
  import('./league/football_detail_main_page.tsx').then((file) => file.FootballDetailMainPage),
)

export const matchDatabaseFootballRouter: RouteTable = {
  ...route(MatchDatabaseFootballDatabaseMain, () => <UnfinishedPage />),
  ...route(MatchDatabaseFootballSearchResult, () => <UnfinishedPage />),
  ...route(MatchDatabaseFootballCountryResult, () => <UnfinishedPage />),
  ...route(MatchDatabaseFootballLeagueResult, () => <UnfinishedPage />),
  ...route(MatchDatabaseFootballDetailMain, ({ leagueId }) => (
    <FootballDetailMainPage key={leagueId} leagueId={leagueId} />
  )),
  ...route(MatchDatabaseFootballPlayerInfo, () => <UnfinishedPage />),
}
