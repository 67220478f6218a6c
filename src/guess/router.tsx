/*
 * Builds the table that ties the page classes of the game to the components that draw them. The
 * components are wrapped in lazyScreen with a dynamic import, so their modules aren't loaded
 * together with this table. The route helpers return partial tables, which are spread into one.
 */
import { userRoute } from '#/account/view/user_route.tsx'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { GuessMain, GuessSearchUser } from '#/guess/routes.ts'
import {
  GuessMatchDetail,
  GuessRecommendedAuthor,
  GuessUserHome,
  MyGuess,
  MyPaidGuess,
} from '#/pages/guess.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

/**
 * The import yields a whole module, so `then` picks the named export. If that export is renamed,
 * the name has to change here too.
 */
const GuessMainPage = lazyScreen(() =>
  import('#/guess/home/guess_main_page.tsx').then((file) => file.GuessMainPage),
)
const UserHomePage = lazyScreen(() =>
  import('#/guess/user_home/user_home_page.tsx').then((file) => file.UserHomePage),
)
const MyGuessPage = lazyScreen(() =>
  import('#/guess/my_guess/my_guess_page.tsx').then((file) => file.MyGuessPage),
)
const MyPaidGuessView = lazyScreen(() =>
  import('#/guess/my_paid_guess/my_paid_guess_view.tsx').then((file) => file.MyPaidGuessView),
)

const GuessMatchDetailView = lazyScreen(() =>
  import('#/guess/match_panel/guess_match_detail_view.tsx').then((file) => file.GuessMatchDetailView),
)
const RecommendedAuthorView = lazyScreen(() =>
  import('#/guess/recommended_author/recommended_author_view.tsx').then((file) => file.RecommendedAuthorView),
)
const SearchUserPage = lazyScreen(() =>
  import('#/guess/search/search_user_page.tsx').then((file) => file.SearchUserPage),
)

/**
 * Spreading overwrites equal keys, so if two entries shared a key, only the later one would
 * remain.
 */
export const guessRouter: RouteTable = {
  ...route(GuessMain, GuessMainPage),
  ...route(GuessUserHome, UserHomePage),
  ...route(GuessSearchUser, SearchUserPage),
  ...userRoute(MyGuess, MyGuessPage),
  ...partRoute(GuessMatchDetail, GuessMatchDetailView),
  ...partRoute(MyPaidGuess, MyPaidGuessView),
  ...partRoute(GuessRecommendedAuthor, RecommendedAuthorView),
}
