import type { KqRouterDelegate } from '#/framework/vq_router2/router_delegate.ts'
import { wholeWebPage } from '#/pages/web.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'

/** Where the server names no route, the page on the membership tells more. */
export function openMore(router: KqRouterDelegate, route?: string): void {
  void (route ? PageRouterHelper.navigatePath(route) : router.navigate(wholeWebPage('/vip')))
}
