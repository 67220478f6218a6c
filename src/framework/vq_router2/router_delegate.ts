import type { ReactNode } from 'react'
import { filter, firstValueFrom } from 'rxjs'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { type ArrangedEntry, arrange } from '#/framework/vq_router2/arrange.ts'
import { type CloseLayer, Layer, type LayerOptions } from '#/framework/vq_router2/layer.ts'
import type { RoutePage } from '#/framework/vq_router2/route_page.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { type RouterPage, RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import type { StackEntry } from '#/framework/vq_router2/stack_entry.ts'

/** The promise of a layer's result, with functions to close or show the layer from outside. */
export type OpenLayer<R> = Promise<R | undefined> & {
  readonly close: CloseLayer<R>
  /** Shows an invisible layer as soon as nothing lies over it. Gives false if the layer has been closed by then. */
  readonly reveal: () => Promise<boolean>
}

/**
 * Opens and closes pages, and layers above them such as dialogs. When one is opened, the router returns a promise of
 * its result. The result is `undefined` if the user goes back without one.
 */
export class KqRouterDelegate {
  private configuration = new RoutePageStack()
  private layers: readonly Layer[] = []
  /** All open pages and layers, the lowest first. Publishes a value for each navigation. */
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

  /**
   * Opens a location and returns the result of its page. If the top page already shows the location, returns its
   * result.
   */
  navigatePath<R>(location: string): Promise<R | undefined> {
    const page = this.configuration.push(location)
    this.notify()
    return page.result as Promise<R | undefined>
  }

  navigatePathReplacement<R>(location: string): Promise<R | undefined> {
    this.configuration.pop()
    return this.navigatePath(location)
  }

  /**
   * Closes the top page, unless it is the only one. Code that waits for an answer must use `useClose` instead, because
   * another page may be on top by then.
   */
  pop(result?: unknown): void {
    if (this.configuration.pop(result)) this.notify()
  }

  remove(location: string): void {
    if (this.configuration.remove(location)) this.notify()
  }

  /** Closes this page or layer, even if others lie over it. Has no effect if it is closed already. */
  close<R>(entry: StackEntry<R>, result?: R): void {
    if (this.layers.includes(entry as Layer)) {
      this.layers = this.layers.filter((layer) => layer !== entry)
      entry.didComplete(result)
      this.notify()
    } else if (this.configuration.close(entry as RoutePage, result)) {
      this.notify()
    }
  }

  /** Replaces all open pages. */
  setNewRoutePath(stack: RoutePageStack): void {
    const dropped = this.stack
    this.configuration = stack
    for (const page of dropped) page.didComplete()
    this.notify()
  }

  /** Opens a layer above the page, such as a sheet, a dialog, a menu, a toast or a page without an address. */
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

  /** Handles a press of "back", also of the button in a page's bar. Gives false if nothing is left to close. */
  back(): boolean {
    if (this.closeLayer() || this.configuration.top?.handleBack()) return true
    const isPopped = this.isCanPop
    this.pop()
    return isPopped
  }

  /** Closes the highest layer over the top page, if the layer allows that. Gives false if there is no such layer. */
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

/** The router of the app. Code outside of React uses it directly. */
export const router = new KqRouterDelegate()
