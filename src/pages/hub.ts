import { page } from '#/framework/vq_router2/page.ts'

/** The area's tab of the home page. */
export const BallHubMain = page()('BallHubMain')
