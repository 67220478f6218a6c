import { int, page } from '#/framework/vq_router2/page.ts'

/* A channel contains the messages of one sender to the user. */
export const SenderMessage = page()('SenderMessage', { channelId: int })
export const SenderMessageSetting = page()('SenderMessageSetting', { channelId: int })

/** The replies of other users to the current user's topics and comments. */
export const Comment = page()('Comment')
