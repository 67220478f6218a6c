import { type ComponentType, createElement, type FunctionComponent, type ReactNode } from 'react'

export type RouteValue = string | number | bigint | boolean | null | undefined
export type RouteArguments = Readonly<Record<string, string>>

/** A screen that can be opened, with its arguments as fields. `R` is what it gives back. `page` declares them. */
export abstract class RouterPage<R = unknown> {
  /** The class's name, which a minifier would change. */
  static readonly routeName: string
  /** Never set: it ties the page to its result. */
  declare readonly result?: R

  /** The arguments, in the order of the address. */
  abstract toJson(): Readonly<Record<string, RouteValue>>
}

export interface RouterHandler<P = unknown> {
  fromJson(query: RouteArguments): P
  builder(page: P): ReactNode
  /** The login page stands in for the screen until somebody is logged in; when he logs out, the screen closes. */
  isLoggedRequired?: boolean
}

/** Handlers by path, as `getPath` gives it. */
export type RouteTable = Readonly<Record<string, RouterHandler<never>>>

export interface RouterPageType<P> {
  readonly routeName: string
  fromJson(query: RouteArguments): P
}

/** A view that takes the page's arguments. */
export type PageView<P extends RouterPage> = FunctionComponent<Omit<P, keyof RouterPage>>

interface RouteOptions extends Pick<RouterHandler, 'isLoggedRequired'> {
  /** Stands around the view. */
  Frame?: ComponentType<{ children: ReactNode }>
}

/**
 * One line of a route table: `{ ...route(PlateDetail, PlateDetailPage), ... }`. The view gets the page's arguments. An
 * argument that `fromJson` refuses shows the page for broken arguments.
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
