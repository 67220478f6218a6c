import type { ComponentType } from 'react'
import type { SportsType } from '#/core/type/sports_type.ts'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { GuessMainPageType } from '#/guess/type/guess_main_page_type.ts'

interface TabProps {
  /** Of the rankings. */
  sportsType: SportsType
}

/** What the tabs of the game show. Each is built when it is first chosen, and then kept. */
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

/** In their order on the screen. */
export const mainTabTypes = [
  GuessMainPageType.hot,
  GuessMainPageType.game,
  GuessMainPageType.ranking,
  GuessMainPageType.follow,
]
