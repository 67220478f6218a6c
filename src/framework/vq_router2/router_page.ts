import { type ComponentType, createElement, type FunctionComponent, type ReactNode } from 'react'

export type RouteValue = string | number | bigint | boolean | null | undefined
export type RouteArguments = Readonly<Record<string, string>>

/** A page that can be opened, with its arguments as fields. `R` is the type of its result. Declare one with `page`. */
export abstract class RouterPage<R = unknown> {
  /** The name of the page. The name of the class can't be used, because the build shortens it. */
  static readonly routeName: string
  /** Never has a value. It only tells TypeScript the type of the result. */
  declare readonly result?: R

  /** The arguments, in the order in which they appear in the address. */
  abstract toJson(): Readonly<Record<string, RouteValue>>
}

export interface RouterHandler<P = unknown> {
  fromJson(query: RouteArguments): P
  builder(page: P): ReactNode
  /**
   * Whether the screen needs a login. The login page is then shown first, and the screen closes when the user logs out.
   */
  isLoggedRequired?: boolean
}

/** The handler for each path. `getPath` tells the path of a page. */
export type RouteTable = Readonly<Record<string, RouterHandler<never>>>

export interface RouterPageType<P> {
  readonly routeName: string
  fromJson(query: RouteArguments): P
}

/** A view that gets the arguments of the page as its props. */
export type PageView<P extends RouterPage> = FunctionComponent<Omit<P, keyof RouterPage>>

interface RouteOptions extends Pick<RouterHandler, 'isLoggedRequired'> {
  /** A component around the view. */
  Frame?: ComponentType<{ children: ReactNode }>
}

/**
 * Makes a line of a route table: `{ ...route(PlateDetail, PlateDetailPage), ... }`. The view gets the arguments of the
 * page. If `fromJson` throws, the app shows an error page instead.
 */
export function route<P extends RouterPage>(
  type: RouterPageType<P>,
  View: PageView<P>,
  { Frame, ...options }: RouteOptions = {},
): RouteTable {
  const handler: RouterHandler<P> = {
    fromJson: type.fromJson,
    builder(page) {
      const view = createElement(View, page)
      return Frame ? createElement(Frame, null, view) : view
    },
    ...options,
  }
  return { [getPath(type)]: handler as RouterHandler<never> }
}

export const getPath = (type: { readonly routeName: string }): string => `/${type.routeName.toLowerCase()}`

export const RouterPageExt = {
  path: (page: RouterPage): string => getPath(page.constructor as typeof RouterPage),
  /** The address that opens the page. */
  route(page: RouterPage): string {
    const query = Object.entries(page.toJson())
      .filter(([, value]) => value !== null && value !== undefined)
      .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(`${value}`)}`)
    const path = RouterPageExt.path(page)
    return query.length > 0 ? `${path}?${query.join('&')}` : path
  },
}
