import { int, page } from '#/framework/vq_router2/page.ts'

/** The home page of the plans. Servers open it by its address. */
export const PlanMain = page()('PlanMain')

/** The id is that of the period. */
export const PlanDetail = page()('PlanDetail', { planId: int })

export const PlanAuthorHome = page()('PlanAuthorHome', { authorId: int })
