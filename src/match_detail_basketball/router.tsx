/*
 * Ties the basketball routes to their screens. The match page is imported directly, while the
 * other three screens come through dynamic imports.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { MatchDetailPage } from '#/match_detail/page/match_detail_page.tsx'
import { basketballMatchSport } from '#/match_detail_basketball/basketball_match_sport.ts'
import {
  BasketballMatchDetail,
  BasketballTeamMain,
  BasketballTextLive,
  BasketbalOddsDetails,
} from '#/pages/match_detail_basketball.ts'

/**
 * The loader has to resolve to the component itself, so `then` picks the named export out of the
 * loaded module.
 */
const BasketballTextLivePage = lazyScreen(() =>
  import('./text_live/basketball_text_live_page.tsx').then((file) => file.BasketballTextLivePage),
)
const OddsDetailsPage = lazyScreen(() =>
  import('./odds/odds_details_page.tsx').then((file) => file.OddsDetailsPage),
)
const BasketballTeamHomepagePage = lazyScreen(() =>
  import('./team/basketball_team_homepage_page.tsx').then((file) => file.BasketballTeamHomepagePage),
)

/**
 * `initialType` reaches the page as `defaultTab`. The other parameters are spread last, so one
 * named `sport` would replace the sport set here.
 */
export const matchDetailBasketballRouter: RouteTable = {
  ...route(BasketballMatchDetail, ({ initialType, ...page }) => (
    <MatchDetailPage sport={basketballMatchSport} defaultTab={initialType} {...page} />
  )),
  ...route(BasketballTextLive, BasketballTextLivePage),
  ...route(BasketbalOddsDetails, OddsDetailsPage),
  ...route(BasketballTeamMain, BasketballTeamHomepagePage),
}
