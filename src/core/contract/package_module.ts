import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { RouteTable } from '#/framework/vq_router2/router_page.ts'

/** A colour as a 32-bit number: alpha, red, green, blue. */
export type Argb = number

/** The colours of one brightness. */
export type ThemePart = (isDarkMode: boolean) => Readonly<Record<string, Argb>>

/** What an area hands to the app. */
export interface PackageModule {
  readonly routes?: RouteTable
  /** Colours of its own, under its name: `{ guess: getGuessTheme }` makes `panelColor` `var(--guess-panel-color)`. */
  readonly theme?: Readonly<Record<string, ThemePart>>
  /** Registers builders only; nothing is looked up here. */
  register?(container: ObjectContainer): void
  /**
   * Runs once when the area and all that it needs have registered: connects services and starts what runs for the whole
   * process.
   */
  configure?(container: ObjectContainer): void
}
