/*
 * Links the route of the proxy settings to their page. The dynamic import keeps the page's code
 * out of this module.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { HttpProxySetting } from '#/pages/setting.ts'

const HttpProxySettingPage = lazyScreen(() =>
  import('./view/http_proxy_setting_page.tsx').then((file) => file.HttpProxySettingPage),
)

export const settingRouter: RouteTable = {
  ...route(HttpProxySetting, HttpProxySettingPage),
}
