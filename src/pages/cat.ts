import { optional, page, text } from '#/framework/vq_router2/page.ts'

/** The area's tab of the home page. */
export const CatMain = page()('CatMain', { title: optional(text) })
