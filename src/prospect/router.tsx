/*
 * Connects the feature's page declarations with the components that draw them, and merges the
 * results into one table for the module. Components are wrapped in `lazyScreen` around a dynamic
 * import, so listing a screen here doesn't load its code. Declarations come from the shared pages
 * file, except `ProspectMain`, which belongs to this feature.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import {
  PiazzaMain,
  ProspectAuthorHome,
  ProspectChatRoomArticleFloating,
  ProspectMatchInformation,
  ProspectMyPublish,
  ProspectRandomArticleList,
  ProspectRank,
  ProspectSearch,
  ProspectShoppingCart,
} from '#/pages/prospect.ts'
import { ProspectMain } from '#/prospect/routes.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

/**
 * The import has to stay inside the function. A static import of the same file would pull the
 * screen and its dependencies into the code that loads with this table. The `then` picks the
 * component out of the module by its export name, so renaming the export means changing it here
 * too.
 */
const PiazzaMainPage = lazyScreen(() =>
  import('#/prospect/piazza/piazza_main_page.tsx').then((file) => file.PiazzaMainPage),
)
const ProspectMainPage = lazyScreen(() =>
  import('#/prospect/main/prospect_main_page.tsx').then((file) => file.ProspectMainPage),
)
const MatchInformationView = lazyScreen(() =>
  import('#/prospect/match_information/match_information_view.tsx').then((file) => file.MatchInformationView),
)
const ChatRoomArticleFloatingView = lazyScreen(() =>
  import('#/prospect/chat_room/chat_room_article_floating_view.tsx').then(
    (file) => file.ChatRoomArticleFloatingView,
  ),
)
const AuthorHomePage = lazyScreen(() =>
  import('#/prospect/author_home/author_home_page.tsx').then((file) => file.AuthorHomePage),
)
const ShoppingCartView = lazyScreen(() =>
  import('#/prospect/shopping_cart/shopping_cart_view.tsx').then((file) => file.ShoppingCartView),
)
const MyPublishArticleView = lazyScreen(() =>
  import('#/prospect/my_publish/my_publish_article_view.tsx').then((file) => file.MyPublishArticleView),
)
const RandomArticleListWidget = lazyScreen(() =>
  import('#/prospect/random/random_article_list_widget.tsx').then((file) => file.RandomArticleListWidget),
)
const RankPage = lazyScreen(() => import('#/prospect/rank/rank_page.tsx').then((file) => file.RankPage))
const ProspectSearchPage = lazyScreen(() =>
  import('#/prospect/search/prospect_search_page.tsx').then((file) => file.ProspectSearchPage),
)

/**
 * Each call returns a small table, and spreading merges them. If two used the same key, the later
 * one would silently win. Screens that are embedded as parts of other pages, such as the random
 * articles below an empty list, go through `partRoute` instead of `route`.
 */
export const prospectRouter: RouteTable = {
  ...route(PiazzaMain, PiazzaMainPage),
  ...route(ProspectMain, ProspectMainPage),
  ...partRoute(ProspectMatchInformation, MatchInformationView),
  ...partRoute(ProspectChatRoomArticleFloating, ChatRoomArticleFloatingView),
  ...route(ProspectAuthorHome, AuthorHomePage),
  ...partRoute(ProspectShoppingCart, ShoppingCartView),
  ...route(ProspectSearch, ProspectSearchPage),
  ...route(ProspectRank, RankPage),
  ...partRoute(ProspectMyPublish, MyPublishArticleView),
  ...partRoute(ProspectRandomArticleList, RandomArticleListWidget),
}
