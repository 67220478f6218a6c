/*
 * Maps the routes of the football match pages to the screens that draw them. The main page is
 * imported directly and is the general match page with football passed in as its sport. The other
 * six are reached through dynamic imports, so their code isn't among the static imports here.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { MatchDetailPage } from '#/match_detail/page/match_detail_page.tsx'
import { footballMatchSport } from '#/match_detail_football/football_match_sport.ts'
import {
  FootballCornerOddsDetail,
  FootballJcOddsDetail,
  FootballMatchDetail,
  FootballMatchProbability,
  FootballSBOddsDetail,
  FootballTeamHomePage,
  FootballTextLive,
} from '#/pages/match_detail_football.ts'

/**
 * The import stands inside a function, so merely loading the router doesn't start it. `then` picks
 * the page out of the loaded file, because the pages are exported by name. The five screens below
 * work in the same way.
 */
const MatchProbabilityDetailPage = lazyScreen(() =>
  import('./analysis/probability/match_probability_detail_page.tsx').then(
    (file) => file.MatchProbabilityDetailPage,
  ),
)
const FootballTextLivePage = lazyScreen(() =>
  import('./live/text_live/football_text_live_page.tsx').then((file) => file.FootballTextLivePage),
)
const FootballSBOddsDetailPage = lazyScreen(() =>
  import('./odds/football_sb_odds_detail_page.tsx').then((file) => file.FootballSBOddsDetailPage),
)
const FootballJcOddsDetailPage = lazyScreen(() =>
  import('./odds/football_jc_odds_detail_page.tsx').then((file) => file.FootballJcOddsDetailPage),
)
const FootballCornerOddsDetailPage = lazyScreen(() =>
  import('./odds/football_corner_odds_detail_page.tsx').then((file) => file.FootballCornerOddsDetailPage),
)
const FootballTeamHomepagePage = lazyScreen(() =>
  import('./team/football_team_homepage_page.tsx').then((file) => file.FootballTeamHomepagePage),
)

/**
 * The entries are merged by spreading, so of two routes with the same key the later one would win.
 * The same holds for the first page's props: the route's own values come after `sport`.
 */
export const matchDetailFootballRouter: RouteTable = {
  ...route(FootballMatchDetail, (page) => <MatchDetailPage sport={footballMatchSport} {...page} />),
  ...route(FootballTextLive, FootballTextLivePage),
  ...route(FootballMatchProbability, MatchProbabilityDetailPage),
  ...route(FootballSBOddsDetail, FootballSBOddsDetailPage),
  ...route(FootballJcOddsDetail, FootballJcOddsDetailPage),
  ...route(FootballCornerOddsDetail, FootballCornerOddsDetailPage),
  ...route(FootballTeamHomePage, FootballTeamHomepagePage),
}
