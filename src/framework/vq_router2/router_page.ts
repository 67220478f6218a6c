import type { ReactNode } from 'react'

export type RouteValue = string | number | boolean | null | undefined
export type RouteArguments = Readonly<Record<string, string>>

/**
 * A screen that can be opened, with its arguments as fields. An area that opens another's screen declares a page of
 * the same name: the name alone decides the path. `R` is what the screen gives back.
 */
export abstract class RouterPage<R = unknown> {
  /** The class's name, which a minifier would change. */
  static readonly routeName: string
  /** Never set: it ties the page to its result. */
  readonly result?: R

  /** The arguments, in the order of the address. */
  toJson(): Readonly<Record<string, RouteValue>> | undefined {
    return undefined
  }
}

export interface RouterHandler<P = unknown> {
  fromJson(query: RouteArguments): P
  /** `page` is absent when the address has no query. */
  builder(page: P | undefined): ReactNode
  /** The login page stands in for the screen while nobody is logged in. */
  isLoggedRequired?: boolean
}

/** Handlers by path, as `getPath` gives it. */
export type RouteTable = Readonly<Record<string, RouterHandler<never>>>

export const getPath = (page: { readonly routeName: string }): string => `/${page.routeName.toLowerCase()}`
