/*
 * Maps the plan pages and the embeddable plan parts to the components that draw them. Each
 * component sits behind a dynamic `import()` inside a function, so its module is requested only
 * when that function runs. A static import of one of these screens would pull its code into this
 * module's own chunk.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { MyPaidPlan, PlanAuthorHome, PlanMatchPlanList, PlanRecommendedAuthor } from '#/pages/plan.ts'
import { PlanDetail, PlanMain } from '#/plan/routes.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

const PlanMainPage = lazyScreen(() =>
  import('#/plan/home/plan_main_page.tsx').then((file) => file.PlanMainPage),
)
const AuthorHomePage = lazyScreen(() =>
  import('#/plan/author_home/author_home_page.tsx').then((file) => file.AuthorHomePage),
)
const PlanDetailPage = lazyScreen(() =>
  import('#/plan/detail/plan_detail_page.tsx').then((file) => file.PlanDetailPage),
)
const MatchPlanList = lazyScreen(() =>
  import('#/plan/embedded/match_plan_list.tsx').then((file) => file.MatchPlanList),
)
const MyPaidPlans = lazyScreen(() =>
  import('#/plan/embedded/my_paid_plans.tsx').then((file) => file.MyPaidPlans),
)
const RecommendedPlanners = lazyScreen(() =>
  import('#/plan/embedded/recommended_planners.tsx').then((file) => file.RecommendedPlanners),
)

/**
 * Full pages go through `route` and embedded parts through `partRoute`. The results are spread
 * into one table, so on equal keys the later entry would replace the earlier one.
 */
export const planRouter: RouteTable = {
  ...route(PlanMain, PlanMainPage),
  ...route(PlanAuthorHome, AuthorHomePage),
  ...route(PlanDetail, PlanDetailPage),
  ...partRoute(PlanMatchPlanList, MatchPlanList),
  ...partRoute(MyPaidPlan, MyPaidPlans),
  ...partRoute(PlanRecommendedAuthor, RecommendedPlanners),
}
