import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { MatchDatabaseLeagueSelect } from '#/pages/match_database.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

export const matchDatabaseRouter: RouteTable = {
  ...route(MatchDatabaseLeagueSelect, () => <UnfinishedPage />),
}
