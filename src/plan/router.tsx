import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { PlanMain } from '#/plan/routes.ts'

const PlanMainPage = lazyScreen(() =>
  import('#/plan/home/plan_main_page.tsx').then((file) => file.PlanMainPage),
)

export const planRouter: RouteTable = {
  ...route(PlanMain, () => <PlanMainPage />),
}
