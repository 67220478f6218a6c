import { int, page } from '#/framework/vq_router2/page.ts'

/** The home page of the plans. Servers open it by its address. */
export const PlanMain = page()('PlanMain')

/** `planId` is the `periodId` of the issue. */
export const PlanDetail = page()('PlanDetail', { planId: int })
