import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { PlanDetail, PlanMain } from '#/plan/routes.ts'

const PlanMainPage = lazyScreen(() =>
  import('#/plan/home/plan_main_page.tsx').then((file) => file.PlanMainPage),
)
const PlanDetailPage = lazyScreen(() =>
  import('#/plan/detail/plan_detail_page.tsx').then((file) => file.PlanDetailPage),
)

export const planRouter: RouteTable = {
  ...route(PlanMain, () => <PlanMainPage />),
  ...route(PlanDetail, (page) => <PlanDetailPage planId={page.planId} />),
}
