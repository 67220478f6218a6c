import { withoutSecrets } from '#/framework/vq_router2/address.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import type { KqRouterDelegate } from '#/framework/vq_router2/router_delegate.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

/** Turns a location into a path for the address bar. The location may come from a link with any text. */
const addressOf = (location: string) => `/${withoutSecrets(location).replace(/^[/\\\s]+/, '')}`

/**
 * Opens the page in the address bar, over the home page. From then on, the address bar shows the location of the top
 * page. Passes presses of "back" to the router. When nothing is left to close, "back" sends the app to the background.
 */
export function connectRouter(router: KqRouterDelegate, homeLocation: string): () => void {
  if (router.stack.length === 0) {
    const { href, origin, pathname } = window.location
    const isHome = pathname === '/' || pathname.toLowerCase() === homeLocation
    router.setNewRoutePath(
      isHome ? new RoutePageStack('/') : new RoutePageStack('/', href.slice(origin.length)),
    )
  }
  const showAddress = () => {
    const location = router.stack.at(-1)!.location
    history.replaceState(history.state, '', addressOf(location))
  }
  // This has to come before `onBack`, which adds entries to the history. Those below keep the address set here.
  showAddress()
  const screen = router.screen.subscribe(showAddress)
  const stopBack = lifeCycle.onBack(() => {
    if (!router.back()) void lifeCycle.minimise()
  })
  return () => {
    screen.unsubscribe()
    stopBack()
  }
}
