import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { MatchDetailPage } from '#/match_detail/page/match_detail_page.tsx'
import { footballMatchSport } from '#/match_detail_football/football_match_sport.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'

export const matchDetailFootballRouter: RouteTable = {
  ...route(FootballMatchDetail, (page) => (
    <MatchDetailPage key={page.matchId} sport={footballMatchSport} {...page} />
  )),
}
