import type { ComponentType } from 'react'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'

export type HomeTab = 'recommend' | 'follow' | 'bought' | 'rank'

/** The view of each tab, in the order of the tabs. */
export const homeTabs: Readonly<Record<HomeTab, ComponentType>> = {
  recommend: lazyScreen(() =>
    import('#/plan/list/recommended_plans_tab.tsx').then((file) => file.RecommendedPlansTab),
  ),
  follow: lazyScreen(() =>
    import('#/plan/list/followed_authors_tab.tsx').then((file) => file.FollowedAuthorsTab),
  ),
  bought: lazyScreen(() => import('#/plan/list/bought_plans_tab.tsx').then((file) => file.BoughtPlansTab)),
  rank: lazyScreen(() => import('#/plan/list/ranked_authors_tab.tsx').then((file) => file.RankedAuthorsTab)),
}
