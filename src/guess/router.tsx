import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { GuessMain } from '#/guess/routes.ts'

const GuessMainPage = lazyScreen(() =>
  import('#/guess/home/guess_main_page.tsx').then((file) => file.GuessMainPage),
)

export const guessRouter: RouteTable = {
  ...route(GuessMain, (page) => <GuessMainPage defaultPageType={page.defaultPageType} />),
}
