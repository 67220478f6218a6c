import type { RouteArguments } from '#/framework/vq_router2/router_page.ts'
import { StackEntry } from '#/framework/vq_router2/stack_entry.ts'

const decode = (text: string) => decodeURIComponent(text.replaceAll('+', ' '))

/** An open page that has an address. */
export class RoutePage<T = unknown> extends StackEntry<T> {
  readonly location: string
  readonly isPage = true
  readonly isModal = true

  constructor(location: string) {
    super()
    this.location = location
  }

  get path(): string {
    return this.location.replace(/[?#].*/s, '')
  }

  /** The parameters of the query, or nothing if there is no "?". Throws if a "%" in the query is invalid. */
  get arguments(): RouteArguments | undefined {
    const start = this.location.indexOf('?')
    if (start < 0) return undefined
    return Object.fromEntries(RoutePage.parseQueryString(this.location.slice(start)))
  }

  static parseQueryString(text: string): Map<string, string> {
    const pairs = text.replace(/^\?/, '').matchAll(/([^&=]+)=?([^&]*)/g)
    return new Map(Array.from(pairs, ([, key, value]) => [decode(key!), decode(value!)]))
  }
}
