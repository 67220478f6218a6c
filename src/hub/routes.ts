import { int, page } from '#/framework/vq_router2/page.ts'

/** The page of a news article. */
export const HubNewsDetail = page()('HubNewsDetail', { newsId: int })
