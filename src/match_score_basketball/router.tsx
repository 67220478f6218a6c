import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import {
  MatchScoreBasketballLiveLeagueFilter,
  MatchScoreBasketballLiveOddsCompanySelect,
  MatchScoreBasketballMatchFollowQuery,
  MatchScoreBasketballQueryLeagueFilter,
  MatchScoreBasketballScheduleLeagueFilter,
  MatchScoreBasketballScheduleList,
} from '#/match_score_basketball/routes.ts'
import { BasketballScoreMainPage } from '#/match_score_basketball/view/score/basketball_score_main_page.tsx'
import {
  BasketballPushMyFollow,
  BasketballTodayHotLeagues,
  MatchScoreBasketballGoalLayout,
  MatchScoreBasketballScoreMain,
  MatchScoreBasketballSetting,
} from '#/pages/match_score_basketball.ts'
import { MatchScoreBasketballFloatingScore } from '#/ui/view/floating_window/match_floating_score.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

const BasketballSettingPage = lazyScreen(() =>
  import('./view/setting/basketball_setting_page.tsx').then((file) => file.BasketballSettingPage),
)
const BasketballGoalLayoutCell = lazyScreen(() =>
  import('./view/setting/basketball_goal_layout_cell.tsx').then((file) => file.BasketballGoalLayoutCell),
)
const PushMyFollowCell = lazyScreen(() =>
  import('./view/setting/push_my_follow_cell.tsx').then((file) => file.PushMyFollowCell),
)

const BasketballFloatingScore = lazyScreen(() =>
  import('./view/floating/basketball_floating_score.tsx').then((file) => file.BasketballFloatingScore),
)

const filterPages = () => import('./view/filter/league_filter_pages.tsx')
const LiveLeagueFilterPage = lazyScreen(() => filterPages().then((file) => file.LiveLeagueFilterPage))
const ScheduleLeagueFilterPage = lazyScreen(() => filterPages().then((file) => file.ScheduleLeagueFilterPage))
const BasketballQueryLeagueFilterPage = lazyScreen(() =>
  filterPages().then((file) => file.BasketballQueryLeagueFilterPage),
)
const BasketballMatchFollowQueryPage = lazyScreen(() =>
  import('./view/follow/basketball_match_follow_query_page.tsx').then(
    (file) => file.BasketballMatchFollowQueryPage,
  ),
)
const BasketballOddsCompanySelectPage = lazyScreen(() =>
  import('./view/odds/basketball_odds_company_select_page.tsx').then(
    (file) => file.BasketballOddsCompanySelectPage,
  ),
)
const BasketballScheduleListPage = lazyScreen(() =>
  import('./view/schedule/basketball_schedule_list_page.tsx').then((file) => file.BasketballScheduleListPage),
)
const BasketballTodayHotLeaguesWidget = lazyScreen(() =>
  import('./view/filter/basketball_today_hot_leagues_widget.tsx').then(
    (file) => file.BasketballTodayHotLeaguesWidget,
  ),
)

export const matchScoreBasketballRouter: RouteTable = {
  ...route(MatchScoreBasketballScoreMain, BasketballScoreMainPage),
  ...route(MatchScoreBasketballSetting, BasketballSettingPage),
  ...partRoute(MatchScoreBasketballGoalLayout, BasketballGoalLayoutCell),
  ...partRoute(BasketballPushMyFollow, PushMyFollowCell),
  ...route(MatchScoreBasketballMatchFollowQuery, BasketballMatchFollowQueryPage),
  ...route(MatchScoreBasketballLiveOddsCompanySelect, BasketballOddsCompanySelectPage),
  ...partRoute(MatchScoreBasketballFloatingScore, BasketballFloatingScore),
  ...route(MatchScoreBasketballLiveLeagueFilter, LiveLeagueFilterPage),
  ...route(MatchScoreBasketballScheduleLeagueFilter, ScheduleLeagueFilterPage),
  ...route(MatchScoreBasketballQueryLeagueFilter, BasketballQueryLeagueFilterPage),
  ...route(MatchScoreBasketballScheduleList, BasketballScheduleListPage),
  ...partRoute(BasketballTodayHotLeagues, BasketballTodayHotLeaguesWidget),
}
