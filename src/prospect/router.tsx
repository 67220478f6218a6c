import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { ProspectChatRoomArticleFloating, ProspectMatchInformation } from '#/pages/prospect.ts'

const MatchInformationView = lazyScreen(() =>
  import('#/prospect/match_information/match_information_view.tsx').then((file) => file.MatchInformationView),
)
const ChatRoomArticleFloatingView = lazyScreen(() =>
  import('#/prospect/chat_room/chat_room_article_floating_view.tsx').then(
    (file) => file.ChatRoomArticleFloatingView,
  ),
)

export const prospectRouter: RouteTable = {
  ...route(ProspectMatchInformation, (page) => (
    <MatchInformationView sportsType={page.sportsType} scheduleId={page.scheduleId} />
  )),
  ...route(ProspectChatRoomArticleFloating, (page) => <ChatRoomArticleFloatingView userId={page.userId} />),
}
