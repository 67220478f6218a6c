import { withoutSecrets } from '#/framework/vq_router2/address.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import type { KqRouterDelegate } from '#/framework/vq_router2/router_delegate.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

/** A location as it may stand in the address bar, whatever text a link has brought. */
const addressOf = (location: string) => `/${withoutSecrets(location).replace(/^[/\\\s]+/, '')}`

/**
 * Opens what the address bar names, with the home page below it, and from then on shows the top page's location there.
 * A press of "back" goes to the router, and with nothing left to close sends the app to the background.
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
  // Before anything is added to the history: the entry below keeps its address.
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
