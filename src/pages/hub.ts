import { page } from '#/framework/vq_router2/page.ts'

/** The hub tab of the home page. */
export const BallHubMain = page()('BallHubMain')
