import { ForUsers } from '#/account/view/for_users.tsx'
import { BoughtPlans } from '#/plan/list/bought_plans.tsx'
import { PlanBoughtFilter } from '#/plan/type/filters.ts'

/** All plans that the user has bought. */
export const MyPaidPlans = () => (
  <ForUsers>
    <BoughtPlans filter={PlanBoughtFilter.all} />
  </ForUsers>
)
