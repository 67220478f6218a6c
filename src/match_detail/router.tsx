/*
 * Ties the page types of this area to their views. The views are imported dynamically, so their
 * code is fetched through `lazyScreen` and doesn't burden whoever imports the route table.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { MatchChat, Personalization } from '#/match_detail/routes.ts'

const MatchChatView = lazyScreen(() =>
  import('./chat/view/match_chat_view.tsx').then((file) => file.MatchChatView),
)
const PersonalizationPage = lazyScreen(() =>
  import('./sections/personalization_page.tsx').then((file) => file.PersonalizationPage),
)

export const matchDetailRouter: RouteTable = {
  ...route(MatchChat, MatchChatView),
  ...route(Personalization, PersonalizationPage),
}
