import { type ComponentType, Fragment, type ReactNode } from 'react'
import { withoutSecrets } from '#/framework/vq_router2/address.ts'
import { LoggedRequired } from '#/framework/vq_router2/logged_required.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'
import styles from './router_host.module.css'

export interface RouterSettings {
  isLoggedIn: boolean
  /** Stands in for a screen that needs a login; it is told the screen's location. */
  loginPage(returnLocation: string): ReactNode
  /** The location that "/" stands for. */
  homeLocation: string
  /** Stands around what is said in place of a page that there isn't or that has failed, with a way back. */
  errorFrame?: ComponentType<{ children: ReactNode }>
}

abstract class RouteException {
  /** The location without the secrets that it may hold. */
  readonly route: string

  constructor(location: string) {
    this.route = withoutSecrets(location)
  }

  abstract get tips(): string
}

export class NoRouteDefinedException extends RouteException {
  get tips(): string {
    return `No route defined for ${this.route}`
  }
}

export class ArgumentsException extends RouteException {
  get tips(): string {
    return `  arguments error \n  route : ${this.route}\n  arguments : ${this.argumentsText}\n  `
  }

  private get argumentsText(): string {
    try {
      const pairs = Object.entries(new RoutePage(this.route).arguments ?? {})
      return `{${pairs.map(([key, value]) => `${key}: ${value}`).join(', ')}}`
    } catch {
      return this.route.slice(this.route.indexOf('?') + 1)
    }
  }
}

const errorPage = (error: RouteException, Frame: RouterSettings['errorFrame'] = Fragment) => (
  <Frame>
    <p className={styles.error}>{error.tips}</p>
  </Frame>
)

export const DefaultRouter = {
  /** What the page shows: its screen, the login page in its place, or what is wrong with its location. */
  onGenerateRoute(
    page: RoutePage,
    { isLoggedIn, loginPage, homeLocation, errorFrame }: RouterSettings,
  ): ReactNode {
    const location = page.location === '/' ? homeLocation : page.location
    const handler = PageRouter.getRouterHandlerFromPath(page.location === '/' ? homeLocation : page.path)
    if (!handler) return errorPage(new NoRouteDefinedException(location), errorFrame)
    let screen: ReactNode
    try {
      screen = handler.builder(handler.fromJson(page.arguments ?? {}))
    } catch {
      return errorPage(new ArgumentsException(location), errorFrame)
    }
    if (!handler.isLoggedRequired) return screen
    return (
      <LoggedRequired isLoggedIn={isLoggedIn} loginPage={loginPage(page.location)}>
        {screen}
      </LoggedRequired>
    )
  },
}
