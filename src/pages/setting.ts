import { page } from '#/framework/vq_router2/page.ts'

/** For testers: sends the app's requests through a proxy. */
export const HttpProxySetting = page()('HttpProxySetting')
