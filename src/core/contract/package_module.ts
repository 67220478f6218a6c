import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { RouteTable } from '#/framework/vq_router2/router_page.ts'

/** The CSS variables that an area adds to the theme of one brightness, by name without the leading dashes. */
export type ThemePart = (isDarkMode: boolean) => Readonly<Record<string, string>>

/** What an area hands to the app. */
export interface PackageModule {
  readonly routes?: RouteTable
  readonly theme?: ThemePart
  /** Registers builders only; nothing is looked up here. */
  register?(container: ObjectContainer): void
  /** Runs once when every area has registered: connects services and starts what runs for the whole process. */
  configure?(container: ObjectContainer): void
}
