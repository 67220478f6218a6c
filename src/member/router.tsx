import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { AccountLogin, ELogin } from '#/member/routes.ts'
import { Login } from '#/pages/member.ts'

const LoginPage = lazyScreen(() =>
  import('#/member/view/login/login_page.tsx').then((file) => file.LoginPage),
)
const AccountLoginPage = lazyScreen(() =>
  import('#/member/view/login/account_login_page.tsx').then((file) => file.AccountLoginPage),
)

export const memberRouter: RouteTable = {
  ...route(Login, (page) => <LoginPage returnUrl={page.returnUrl} />),
  ...route(ELogin, () => <LoginPage />),
  ...route(AccountLogin, (page) => <AccountLoginPage returnUrl={page.returnUrl} />),
}
