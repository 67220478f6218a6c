import type { ReactNode } from 'react'
import { filter, firstValueFrom } from 'rxjs'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { type ArrangedEntry, arrange } from '#/framework/vq_router2/arrange.ts'
import { type CloseLayer, Layer, type LayerOptions } from '#/framework/vq_router2/layer.ts'
import type { RoutePage } from '#/framework/vq_router2/route_page.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { type RouterPage, RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import type { StackEntry } from '#/framework/vq_router2/stack_entry.ts'

/** What a layer will give back, and the means to close it from outside. */
export type OpenLayer<R> = Promise<R | undefined> & {
  readonly close: CloseLayer<R>
  /** Shows an unseen layer as soon as nothing lies over it. False when it has been closed by then. */
  readonly reveal: () => Promise<boolean>
}

/**
 * Holds the pages and the layers above them. Every opening gives a promise of the result, which comes to nothing when
 * the page or layer is closed in any other way than with a result.
 */
export class KqRouterDelegate {
  private configuration = new RoutePageStack()
  private layers: readonly Layer[] = []
  /** Everything that is open, the lowest first; tells of every navigation. */
  readonly screen = new ValueSubject<readonly ArrangedEntry[]>([])

  get stack(): readonly RoutePage[] {
    return this.configuration.stack
  }

  get isCanPop(): boolean {
    return this.stack.length > 1
  }

  navigate<R>(page: RouterPage<R>): Promise<R | undefined> {
    return this.navigatePath(RouterPageExt.route(page))
  }

  /** Opens the location, or waits for the page on top when it shows this location already. */
  navigatePath<R>(location: string): Promise<R | undefined> {
    const page = this.configuration.push(location)
    this.notify()
    return page.result as Promise<R | undefined>
  }

  navigatePathReplacement<R>(location: string): Promise<R | undefined> {
    this.configuration.pop()
    return this.navigatePath(location)
  }

  /** Closes the page on top, except the last. Code that waited for something closes its own page with `useClose`. */
  pop(result?: unknown): void {
    if (this.configuration.pop(result)) this.notify()
  }

  remove(location: string): void {
    if (this.configuration.remove(location)) this.notify()
  }

  /** Closes exactly this page or layer, wherever it lies. When it has gone already, nothing happens. */
  close<R>(entry: StackEntry<R>, result?: R): void {
    if (this.layers.includes(entry as Layer)) {
      this.layers = this.layers.filter((layer) => layer !== entry)
      entry.didComplete(result)
      this.notify()
    } else if (this.configuration.close(entry as RoutePage, result)) {
      this.notify()
    }
  }

  /** Starts anew with these pages. */
  setNewRoutePath(stack: RoutePageStack): void {
    const dropped = this.stack
    this.configuration = stack
    for (const page of dropped) page.didComplete()
    this.notify()
  }

  /** Shows something above the page: a sheet, a dialog, a menu, a toast, a page without an address. */
  showLayer<R = void>(
    content: (close: CloseLayer<R>) => ReactNode,
    options: LayerOptions = {},
  ): OpenLayer<R> {
    const top = this.configuration.top
    const pageAbove = this.layers.findLast(
      (layer) => layer.isPage && layer.owner && layer.id > (top?.id ?? 0),
    )
    const layer = new Layer<R>(content, options, pageAbove ?? top)
    this.layers = [...this.layers, layer as Layer]
    this.notify()
    return Object.assign(layer.result, {
      close: (result?: R) => this.close(layer, result),
      reveal: () => this.reveal(layer as Layer),
    })
  }

  private async reveal(layer: Layer): Promise<boolean> {
    const isHidden = (screen: readonly ArrangedEntry[]) =>
      screen.some(({ entry, isBlocked }) => entry === layer && isBlocked)
    await firstValueFrom(this.screen.pipe(filter((screen) => !isHidden(screen))))
    if (!layer.isUnseen || !this.layers.includes(layer)) return false
    layer.isUnseen = false
    this.notify()
    return true
  }

  /** A press of "back", also that of an app bar. False when nothing is left to close. */
  back(): boolean {
    if (this.closeLayer() || this.configuration.top?.handleBack()) return true
    const isPopped = this.isCanPop
    this.pop()
    return isPopped
  }

  /** Of what lies over the page on top the uppermost, which may not let itself be closed. False when nothing does. */
  closeLayer(): boolean {
    for (const { entry } of arrange(this.stack, this.layers).reverse()) {
      if (!(entry instanceof Layer)) return false
      if (entry.handleBack()) return true
      if (!entry.isModal) continue
      if (entry.options.closedBy !== 'none') this.close(entry)
      return true
    }
    return false
  }

  private notify(): void {
    const open = new Set<StackEntry>(this.stack)
    const stays = (layer: Layer) => !layer.owner || open.has(layer.owner)
    for (const layer of this.layers) {
      if (stays(layer)) open.add(layer)
      else layer.didComplete()
    }
    this.layers = this.layers.filter((layer) => open.has(layer))
    this.screen.next(arrange(this.stack, this.layers))
  }
}

/** The app's router, also for services. */
export const router = new KqRouterDelegate()
