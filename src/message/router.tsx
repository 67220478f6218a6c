/*
 * Ties the routes of the message feature to their screens. The screens come from dynamic imports,
 * which lets a bundler keep their code apart from this table.
 */
import { userRoute } from '#/account/view/user_route.tsx'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import type { RouteTable } from '#/framework/vq_router2/router_page.ts'
import { Comment, SenderMessage, SenderMessageSetting } from '#/message/routes.ts'
import { MessageMain } from '#/pages/message.ts'

/**
 * The screen files export their component by name, so `then` picks it out of the loaded module.
 */
const MessagePage = lazyScreen(() =>
  import('#/message/sender_list/message_page.tsx').then((file) => file.MessagePage),
)
const SenderMessagePage = lazyScreen(() =>
  import('#/message/sender/sender_message_page.tsx').then((file) => file.SenderMessagePage),
)
const SenderMessageSettingPage = lazyScreen(() =>
  import('#/message/sender/sender_message_setting_page.tsx').then((file) => file.SenderMessageSettingPage),
)
const CommentPage = lazyScreen(() =>
  import('#/message/comment/comment_page.tsx').then((file) => file.CommentPage),
)

/**
 * The spreads merge into one table, where a later entry would replace an earlier one with the same
 * key.
 */
export const messageRouter: RouteTable = {
  ...userRoute(MessageMain, MessagePage),
  ...userRoute(SenderMessage, SenderMessagePage),
  ...userRoute(SenderMessageSetting, SenderMessageSettingPage),
  ...userRoute(Comment, CommentPage),
}
