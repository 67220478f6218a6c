import type { ComponentType } from 'react'
import type { SportsType } from '#/core/type/sports_type.ts'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { GuessMainPageType } from '#/guess/type/guess_main_page_type.ts'

interface TabProps {
  /** The sport of the rankings. */
  sportsType: SportsType
}

/** The view of each tab. It is built when the user first chooses the tab, and then kept. */
export const mainTabs: Readonly<Record<GuessMainPageType, ComponentType<TabProps>>> = {
  [GuessMainPageType.hot]: lazyScreen(() => import('#/guess/hot/hot_page.tsx').then((file) => file.HotPage)),
  [GuessMainPageType.game]: lazyScreen(() =>
    import('#/guess/game/game_page.tsx').then((file) => file.GamePage),
  ),
  [GuessMainPageType.ranking]: lazyScreen(() =>
    import('#/guess/ranking/user_ranking_page.tsx').then((file) => file.UserRankingPage),
  ),
  [GuessMainPageType.follow]: lazyScreen(() =>
    import('#/guess/follow/follow_page.tsx').then((file) => file.FollowPage),
  ),
}

/** The tabs in their order on the screen. */
export const mainTabTypes = [
  GuessMainPageType.hot,
  GuessMainPageType.game,
  GuessMainPageType.ranking,
  GuessMainPageType.follow,
]
