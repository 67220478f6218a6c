import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import {
  MatchDatabaseBasketballLeagueResult,
  MatchDatabaseBasketballSearchResult,
} from '#/match_database_basketball/routes.ts'
import {
  MatchDatabaseBasketballDatabaseMain,
  MatchDatabaseBasketballDetailMain,
} from '#/pages/match_database_basketball.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

const BasketballDetailMainPage = lazyScreen(() =>
  import('./league/basketball_detail_main_page.tsx').then((file) => file.BasketballDetailMainPage),
)

export const matchDatabaseBasketballRouter: RouteTable = {
  ...route(MatchDatabaseBasketballDatabaseMain, () => <UnfinishedPage />),
  ...route(MatchDatabaseBasketballSearchResult, () => <UnfinishedPage />),
  ...route(MatchDatabaseBasketballLeagueResult, () => <UnfinishedPage />),
  ...route(MatchDatabaseBasketballDetailMain, ({ leagueId }) => (
    <BasketballDetailMainPage key={leagueId} leagueId={leagueId} />
  )),
}
