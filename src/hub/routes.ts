import { int, page } from '#/framework/vq_router2/page.ts'

/** An article. */
export const HubNewsDetail = page()('HubNewsDetail', { newsId: int })
