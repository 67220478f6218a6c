import { int, optional, page, text } from '#/framework/vq_router2/page.ts'

/** The tab of the home page with the briefings on matches. */
export const CatMain = page()('CatMain', { title: optional(text) })

/** The briefing on a match. It stands inside the match's page. */
export const CatDetail = page()('CatDetail', { scheduleId: int })
