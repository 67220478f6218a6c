import type { ReactNode } from 'react'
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

const errorPage = (error: RouteException) => <p className={styles.error}>{error.tips}</p>

export const DefaultRouter = {
  /** What the page shows: its screen, the login page in its place, or what is wrong with its location. */
  onGenerateRoute(page: RoutePage, { isLoggedIn, loginPage, homeLocation }: RouterSettings): ReactNode {
    const location = page.location === '/' ? homeLocation : page.location
    const handler = PageRouter.getRouterHandlerFromPath(location.replace(/[?#].*/s, ''))
    if (!handler) return errorPage(new NoRouteDefinedException(location))
    let screen: ReactNode
    try {
      const query = page.arguments
      screen = handler.builder(query && handler.fromJson(query))
    } catch {
      return errorPage(new ArgumentsException(location))
    }
    if (!handler.isLoggedRequired) return screen
    return (
      <LoggedRequired isLoggedIn={isLoggedIn} loginPage={loginPage(page.location)}>
        {screen}
      </LoggedRequired>
    )
  },
}
