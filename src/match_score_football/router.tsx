/*
 * Builds the route table of the football score section by pairing each page key with the component
 * that draws it. The main page is imported directly, so its code loads together with this module,
 * while the others are wrapped in `lazyScreen` with a dynamic import. Keys for full pages go
 * through `route` and keys for pieces such as cells, the floating score and the league widget go
 * through `partRoute`. The results are spread into one exported object.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import {
  MatchScoreFootballLiveOddsCompanySelect,
  MatchScoreFootballMatchFollowQuery,
  MatchScoreFootballScheduleList,
} from '#/match_score_football/routes.ts'
import { FootballScoreMainPage } from '#/match_score_football/view/score/football_score_main_page.tsx'
import {
  FootballPushMyFollow,
  FootballTodayHotLeagues,
  MatchScoreFootballGoalLayout,
  MatchScoreFootballScoreMain,
  MatchScoreFootballSetting,
} from '#/pages/match_score_football.ts'
import { MatchScoreFootballFloatingScore } from '#/ui/view/floating_window/match_floating_score.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

/**
 * `lazyScreen` gets a function and not a promise, so the import can wait until the screen is
 * wanted. The `then` picks the named export, because a dynamic import yields the whole module.
 */
const FootballSettingPage = lazyScreen(() =>
  import('./view/setting/football_setting_page.tsx').then((file) => file.FootballSettingPage),
)
const FootballGoalLayoutCell = lazyScreen(() =>
  import('./view/setting/football_goal_layout_cell.tsx').then((file) => file.FootballGoalLayoutCell),
)
const PushMyFollowCell = lazyScreen(() =>
  import('./view/setting/push_my_follow_cell.tsx').then((file) => file.PushMyFollowCell),
)
const FootballFloatingScore = lazyScreen(() =>
  import('./view/floating/football_floating_score.tsx').then((file) => file.FootballFloatingScore),
)
const FootballMatchFollowQueryPage = lazyScreen(() =>
  import('./view/follow/football_match_follow_query_page.tsx').then(
    (file) => file.FootballMatchFollowQueryPage,
  ),
)
const FootballOddsCompanySelectPage = lazyScreen(() =>
  import('./view/odds/football_odds_company_select_page.tsx').then(
    (file) => file.FootballOddsCompanySelectPage,
  ),
)
const FootballScheduleListPage = lazyScreen(() =>
  import('./view/schedule/football_schedule_list_page.tsx').then((file) => file.FootballScheduleListPage),
)
const FootballTodayHotLeaguesWidget = lazyScreen(() =>
  import('./view/filter/football_today_hot_leagues_widget.tsx').then(
    (file) => file.FootballTodayHotLeaguesWidget,
  ),
)

/**
 * The entries are merged by object spread, so if two of them had the same key, the later one would
 * silently replace the earlier. A new page needs its line here as well as its key.
 */
export const matchScoreFootballRouter: RouteTable = {
  ...route(MatchScoreFootballScoreMain, FootballScoreMainPage),
  ...route(MatchScoreFootballSetting, FootballSettingPage),
  ...partRoute(MatchScoreFootballGoalLayout, FootballGoalLayoutCell),
  ...partRoute(FootballPushMyFollow, PushMyFollowCell),
  ...route(MatchScoreFootballMatchFollowQuery, FootballMatchFollowQueryPage),
  ...route(MatchScoreFootballLiveOddsCompanySelect, FootballOddsCompanySelectPage),
  ...partRoute(MatchScoreFootballFloatingScore, FootballFloatingScore),
  ...route(MatchScoreFootballScheduleList, FootballScheduleListPage),
  ...partRoute(FootballTodayHotLeagues, FootballTodayHotLeaguesWidget),
}
