import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { page } from '#/framework/vq_router2/page.ts'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'

export const HttpProxySetting = page()('HttpProxySetting')

const HttpProxySettingPage = lazyScreen(() =>
  import('./view/http_proxy_setting_page.tsx').then((file) => file.HttpProxySettingPage),
)

export const settingRouter: RouteTable = {
  ...route(HttpProxySetting, () => <HttpProxySettingPage />),
}
