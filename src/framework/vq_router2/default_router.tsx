import { type ComponentType, Fragment, type ReactNode } from 'react'
import { withoutSecrets } from '#/framework/vq_router2/address.ts'
import { LoggedRequired } from '#/framework/vq_router2/logged_required.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'
import styles from './router_host.module.css'

export interface RouterSettings {
  isLoggedIn: boolean
  /**
   * Makes the login page that is shown in place of a screen that needs a login. It gets the location of that screen.
   */
  loginPage(returnLocation: string): ReactNode
  /** The location of the home page, which is shown for "/". */
  homeLocation: string
  /** The frame around an error message that is shown in place of a page. It has a way back. */
  errorFrame?: ComponentType<{ children: ReactNode }>
}

abstract class RouteException {
  /** The location without secrets such as the login token. */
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
  /** Returns the screen of a page. Instead, it may return the login page, or a message about a wrong location. */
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
