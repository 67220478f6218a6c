import { HomePage } from '#/app/app_base/view/home_page.tsx'
import { WelcomePage } from '#/app/app_base/view/welcome_page.tsx'
import { RouterPage, type RouteTable, route } from '#/framework/vq_router2/router_page.ts'

class Welcome extends RouterPage {
  static override readonly routeName = 'Welcome'
}

export class Home extends RouterPage {
  static override readonly routeName = 'Home'
}

export const ballAppRouter: RouteTable = {
  ...route(Welcome, () => <WelcomePage />),
  ...route(Home, () => <HomePage />),
}
