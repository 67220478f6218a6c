import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { MatchScoreBasketballScoreMain } from '#/match/score_kit/score_routes.ts'
import { BasketballScoreMainPage } from '#/match_score_basketball/view/score/basketball_score_main_page.tsx'

export const matchScoreBasketballRouter: RouteTable = {
  ...route(MatchScoreBasketballScoreMain, (page) => (
    <BasketballScoreMainPage isDisableTitle={page?.isDisableTitle} />
  )),
}
