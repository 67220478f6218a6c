import { RoutePage } from '#/framework/vq_router2/route_page.ts'

/**
 * The open pages, the visible one last. Each location is open only once. The only page that is left can't be closed.
 */
export class RoutePageStack {
  private pages: readonly RoutePage[]

  constructor(...locations: string[]) {
    this.pages = locations.map((location) => new RoutePage(location))
  }

  get stack(): readonly RoutePage[] {
    return this.pages
  }

  get top(): RoutePage | undefined {
    return this.pages.at(-1)
  }

  /** Opens a page, unless the top page already has this location. A page with this location further down is closed. */
  push(location: string): RoutePage {
    if (this.top?.location === location) return this.top
    const page = new RoutePage(location)
    const copies = this.pages.filter((other) => other.location === location)
    this.pages = [...this.pages.filter((other) => other.location !== location), page]
    for (const copy of copies) copy.didComplete()
    return page
  }

  pop(result?: unknown): boolean {
    return this.close(this.top, result)
  }

  remove(location: string): boolean {
    return this.close(this.pages.find((page) => page.location === location))
  }

  /** Closes this page, even if others lie over it. */
  close(page: RoutePage | undefined, result?: unknown): boolean {
    if (!page || this.pages.length < 2 || !this.pages.includes(page)) return false
    this.pages = this.pages.filter((other) => other !== page)
    page.didComplete(result)
    return true
  }
}
