import { int, page } from '#/framework/vq_router2/page.ts'

/*
 * A channel is what one sender writes to the user.
 */
export const SenderMessage = page()('SenderMessage', { channelId: int })
export const SenderMessageSetting = page()('SenderMessageSetting', { channelId: int })

/** What others have replied to the user's topics and comments. */
export const Comment = page()('Comment')
