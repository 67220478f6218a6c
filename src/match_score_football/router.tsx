import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { MatchScoreFootballScoreMain } from '#/match/score_kit/score_routes.ts'
import { FootballScoreMainPage } from '#/match_score_football/view/score/football_score_main_page.tsx'

export const matchScoreFootballRouter: RouteTable = {
  ...route(MatchScoreFootballScoreMain, (page) => (
    <FootballScoreMainPage isDisableTitle={page?.isDisableTitle} />
  )),
}
