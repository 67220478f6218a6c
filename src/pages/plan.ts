import { page } from '#/framework/vq_router2/page.ts'

/** The plans that the user has bought, as a tab. */
export const MyPaidPlan = page()('MyPaidPlan')
