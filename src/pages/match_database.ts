import { SportsType } from '#/core/type/sports_type.ts'
import { member, optional, page } from '#/framework/vq_router2/page.ts'
import { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'

/** The page on which users choose the leagues of their own lists. */
export const MatchDatabaseLeagueSelect = page()('MatchDatabaseLeagueSelect', {
  defaultSportsType: member(SportsType),
  defaultLeagueSelectPageType: optional(member(LeagueSelectPageType)),
})
