import { page } from '#/framework/vq_router2/page.ts'

/** The message centre. */
export const MessageMain = page()('MessageMain')
