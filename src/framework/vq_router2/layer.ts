import type { ReactNode } from 'react'
import { StackEntry } from '#/framework/vq_router2/stack_entry.ts'

/**
 * From the bottom up. A "page" has no address of its own (a picture viewer, a chooser) and covers what lies below like
 * any page. Pages and dialogs belong to the page that was on top when they opened: they are covered and closed
 * together with it. The others lie over whatever page is on top.
 */
export type LayerLevel = 'page' | 'floating' | 'dialog' | 'alert' | 'toast'

export interface LayerOptions {
  /** "dialog" unless given: sheets, dialogs and menus. */
  level?: LayerLevel
  /** Where the content stands, and how it comes and goes: "fill" leaves its place to the content itself. */
  place?: 'bottom' | 'centre' | 'fill'
  /**
   * Keeps taps and "back" from what lies below, dimmed or clear. Unless given, a dialog dims, and what floats over the
   * pages lets everything through.
   */
  barrier?: 'dim' | 'clear' | 'none'
  /** What closes it beside its own content: "any" (unless given) a tap beside it or "back". */
  closedBy?: 'any' | 'back' | 'none'
  /** It loads unseen and in nobody's way until it is revealed. */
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
  /** The page that it is covered and closed with. */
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
