import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { RouteTable } from '#/framework/vq_router2/router_page.ts'

/** A colour as a 32-bit number: alpha, red, green, blue. */
export type Argb = number

/** Returns the colours for light or dark mode. */
export type ThemePart = (isDarkMode: boolean) => Readonly<Record<string, Argb>>

/** What an area of the app provides. */
export interface PackageModule {
  readonly routes?: RouteTable
  /**
   * The area's own colours, under its name. With `{ guess: getGuessTheme }`, the colour `panelColor` is
   * `var(--guess-panel-color)`.
   */
  readonly theme?: Readonly<Record<string, ThemePart>>
  /** Registers the area's services. It must not look up any service, because the others may not be registered yet. */
  register?(container: ObjectContainer): void
  /**
   * Connects the area's services, and starts what runs as long as the app does. Called once, after this area and all
   * areas that it needs have registered.
   */
  configure?(container: ObjectContainer): void
}
