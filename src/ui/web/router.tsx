/*
 * Maps the Web route to its screen, whose module is loaded by a dynamic import.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { Web } from '#/pages/web.ts'

export const WebPage = lazyScreen(() => import('./view/web_page.tsx').then((file) => file.WebPage))

export const webRoutes: RouteTable = {
  ...route(Web, WebPage),
}
