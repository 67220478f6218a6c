/*
 * Maps two pages to their screens; the main one is imported with the table, the settings screen
 * through a dynamic import.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { ScoreMainPage } from '#/match_score/main/score_main_page.tsx'
import { MatchScoreScoreMain, MatchScoreSettingMain } from '#/pages/match_score.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

/**
 * The import yields a whole module, so `then` picks out the component.
 */
const SettingMainPage = lazyScreen(() =>
  import('./main/setting_main_page.tsx').then((file) => file.SettingMainPage),
)

export const matchScoreRouter: RouteTable = {
  ...partRoute(MatchScoreScoreMain, ScoreMainPage),
  ...route(MatchScoreSettingMain, SettingMainPage),
}
