import type { ReactNode } from 'react'
import { StackEntry } from '#/framework/vq_router2/stack_entry.ts'

/**
 * The kinds of layers, from the lowest to the highest. A "page" is a page without an address, such as a picture viewer.
 * Pages and dialogs belong to the page that was on top when they opened. They are covered and closed together with it.
 * The other layers lie over any page.
 */
export type LayerLevel = 'page' | 'floating' | 'dialog' | 'alert' | 'toast'

export interface LayerOptions {
  /** The default is "dialog", which is for sheets, dialogs and menus. */
  level?: LayerLevel
  /** The place of the content, which also decides how it moves in. With "fill", the content places itself. */
  place?: 'bottom' | 'centre' | 'fill'
  /**
   * Keeps taps and "back" from everything below the layer, which is dimmed with "dim". By default, dialogs dim and
   * pages have a clear barrier. The other layers have none.
   */
  barrier?: 'dim' | 'clear' | 'none'
  /** How the user can close the layer, apart from its content. The default "any" means by "back" or a tap beside it. */
  closedBy?: 'any' | 'back' | 'none'
  /** Whether the layer first loads without being visible. `reveal` shows it later. */
  isUnseen?: boolean
}

export type CloseLayer<R> = (result?: R) => void

const defaults = {
  page: { place: 'fill', barrier: 'clear' },
  floating: { place: 'fill', barrier: 'none' },
  dialog: { place: 'centre', barrier: 'dim' },
  alert: { place: 'fill', barrier: 'none' },
  toast: { place: 'fill', barrier: 'none' },
} as const

export class Layer<R = unknown> extends StackEntry<R> {
  readonly isPage: boolean
  readonly options: Required<LayerOptions>
  /** The page that the layer belongs to. Both are covered and closed together. */
  readonly owner?: StackEntry
  readonly content: (close: CloseLayer<R>) => ReactNode

  constructor(content: (close: CloseLayer<R>) => ReactNode, options: LayerOptions, top?: StackEntry) {
    super()
    this.content = content
    const level = options.level ?? 'dialog'
    this.options = { closedBy: 'any', isUnseen: false, ...defaults[level], ...options, level }
    this.isUnseen = this.options.isUnseen
    this.isPage = level === 'page'
    if (this.isPage || level === 'dialog') this.owner = top
  }

  get isModal(): boolean {
    return !this.isUnseen && this.options.barrier !== 'none'
  }
}
