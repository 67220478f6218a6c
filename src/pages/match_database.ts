import { SportsType } from '#/core/type/sports_type.ts'
import { member, optional, page } from '#/framework/vq_router2/page.ts'
import { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'

/** Chooses the leagues of the custom lists. */
export const MatchDatabaseLeagueSelect = page()('MatchDatabaseLeagueSelect', {
  defaultSportsType: member(SportsType),
  defaultLeagueSelectPageType: optional(member(LeagueSelectPageType)),
})
