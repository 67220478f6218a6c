import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { MatchDetailPage } from '#/match_detail/page/match_detail_page.tsx'
import { basketballMatchSport } from '#/match_detail_basketball/basketball_match_sport.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'

export const matchDetailBasketballRouter: RouteTable = {
  ...route(BasketballMatchDetail, ({ initialType, ...page }) => (
    <MatchDetailPage key={page.matchId} sport={basketballMatchSport} defaultTab={initialType} {...page} />
  )),
}
