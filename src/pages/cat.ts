import { int, optional, page, text } from '#/framework/vq_router2/page.ts'

/** The area's tab of the home page. */
export const CatMain = page()('CatMain', { title: optional(text) })

/** The briefing on a match, which stands in the match's page. */
export const CatDetail = page()('CatDetail', { scheduleId: int })
