/*
 * Builds the route table of the match database, in which MatchDatabaseLeagueSelect opens
 * LeagueSelectPage.
 */
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { LeagueSelectPage } from '#/match_database/league_select/league_select_page.tsx'
import { MatchDatabaseLeagueSelect } from '#/pages/match_database.ts'

export const matchDatabaseRouter: RouteTable = {
  ...route(MatchDatabaseLeagueSelect, LeagueSelectPage),
}
