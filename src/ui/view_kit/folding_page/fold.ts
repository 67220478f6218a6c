import type { Key } from 'react'

interface Parts {
  readonly page: HTMLElement
  readonly bar: HTMLElement
  readonly header: HTMLElement
  readonly media: HTMLElement
  readonly tabBar: HTMLElement
}

const glideTiming = { duration: 200, easing: 'ease-out' }

/** Moves an element smoothly from its former place, which was `distance` pixels higher, to its new one. */
const glide = (element: HTMLElement, distance: number) =>
  element.animate({ translate: [`0 ${-distance}px`, '0 0'] }, glideTiming)

/**
 * Makes everything above the tabs of a `FoldingPage` fold while the chosen tab is scrolled. It also scrolls the other
 * tabs, so that the page is folded as far when the user changes to them.
 */
export class Fold {
  /** True if the browser lacks scroll timelines. A script then sets how far the page is folded. */
  readonly isScripted = !CSS.supports('timeline-scope: --tab')
  /**
   * True if the header comes after the tabs. Rows on the screen then keep their place, even if the tab is scrolled to
   * its top.
   */
  isHeaderLate = false
  private parts?: Parts
  private readonly scrollers = new Map<Key, HTMLElement>()
  private readonly fillings = new Map<Key, HTMLElement>()
  private chosen?: Key
  private stopFollowing?: () => void
  private headerHeight = 0
  private mediaHeight = 0
  private pinnedHeight = 0
  /** How far the page can be folded, and how far it is folded now. In pixels. */
  private way = 0
  private folded = 0

  get scroller(): HTMLElement | undefined {
    return this.scrollers.get(this.chosen!)
  }

  attach(parts: Parts): () => void {
    this.parts = parts
    const sizes = new ResizeObserver(() => this.measure())
    for (const part of [parts.bar, parts.header, parts.media, parts.tabBar]) sizes.observe(part)
    return () => sizes.disconnect()
  }

  /** Adds a tab that fills the rest of the page instead of scrolling. The page stays unfolded in it. */
  addFilling(tab: Key, element: HTMLElement): () => void {
    this.fillings.set(tab, element)
    this.raise(element, tab === this.chosen ? 0 : this.folded)
    return () => void this.fillings.delete(tab)
  }

  add(tab: Key, scroller: HTMLElement): () => void {
    this.scrollers.set(tab, scroller)
    this.align(scroller)
    if (tab === this.chosen) this.follow(scroller)
    return () => void this.scrollers.delete(tab)
  }

  choose(tab: Key): void {
    if (tab === this.chosen) return
    const isFirst = this.chosen === undefined
    this.chosen = tab
    const before = this.folded
    const { scroller } = this
    if (scroller) this.align(scroller)
    this.follow(scroller)
    const filling = this.fillings.get(tab)
    if (filling) this.raise(filling, 0)
    if (isFirst || before === this.folded) return
    const { header, media, tabBar } = this.parts!
    for (const [part, way] of [
      [header, this.headerHeight],
      [media, this.way],
      [tabBar, this.way],
    ] as const) {
      glide(part, Math.min(before, way) - Math.min(this.folded, way))
    }
    // The tab moves down together with the header. Otherwise there would be a gap between them.
    filling?.animate({ '--raised': [`${before}px`, '0px'] }, glideTiming)
  }

  /** Call it before another tab comes into view. */
  alignOthers(): void {
    for (const [tab, scroller] of this.scrollers) if (tab !== this.chosen) this.align(scroller)
    for (const [tab, filling] of this.fillings) if (tab !== this.chosen) this.raise(filling, this.folded)
  }

  /**
   * Measures all parts again. Call it when something above the tabs has another height, or when the media box has
   * moved.
   */
  measure(): void {
    const { page, bar, header, media, tabBar } = this.parts!
    const place = page.dataset.media
    if (page.clientHeight === 0 || place === 'fullScreen') return
    const tops = Array.from(this.scrollers.values(), (scroller) => [scroller, scroller.scrollTop] as const)
    const wasClosed = this.mediaHeight === 0
    const wasPinned = this.pinnedHeight > 0
    const tabBarTop = this.tabBarTop
    // The header begins behind the bar, so its height depends on that of the bar. This must be set first.
    page.style.setProperty('--bar-height', `${heightOf(bar)}px`)
    this.headerHeight = heightOf(header) - heightOf(bar)
    this.mediaHeight = heightOf(media)
    this.pinnedHeight = place === 'pinned' ? this.mediaHeight : 0
    const way = this.headerHeight + this.mediaHeight - this.pinnedHeight
    for (const [name, height] of Object.entries({
      '--header-height': this.headerHeight,
      '--media-height': this.mediaHeight,
      '--pinned-height': this.pinnedHeight,
      '--tab-bar-height': heightOf(tabBar),
      '--fold-way': way,
    })) {
      page.style.setProperty(name, `${height}px`)
    }
    for (const [scroller, top] of tops) {
      // If a tab is scrolled further down, its rows keep their place on the screen. When a media box opens, the tab
      // scrolls so that the whole box is in sight.
      const isFolded = (top > 0 || this.isHeaderLate) && top > this.way - 1
      const isOpening = wasClosed && this.mediaHeight > 0
      scroller.scrollTop = isFolded ? top + way - this.way : isOpening ? 0 : Math.min(top, way)
    }
    this.way = way
    this.note(this.scroller)
    if (wasClosed || this.mediaHeight === 0 || wasPinned === this.pinnedHeight > 0) return
    // The media box was pinned or released. If the tab is scrolled further down, these parts jump, so they glide to
    // their new places.
    const distance = this.tabBarTop - tabBarTop
    for (const part of [media, tabBar, this.scroller]) if (part && distance !== 0) glide(part, distance)
  }

  /** The distance between the bar and the tab bar. */
  private get tabBarTop(): number {
    return this.way + this.pinnedHeight - this.folded
  }

  /** Scrolls a tab as far as the page is folded, unless it is scrolled further down. */
  private align(scroller: HTMLElement): void {
    if (scroller.scrollTop < this.way + 1) scroller.scrollTop = this.folded
  }

  /** Moves the content of a filling tab up to the lower edge of the folded header. */
  private raise(filling: HTMLElement, distance: number): void {
    filling.style.setProperty('--raised', `${distance}px`)
  }

  private follow(scroller?: HTMLElement): void {
    this.stopFollowing?.()
    this.stopFollowing = undefined
    this.note(scroller)
    if (!scroller) return
    const note = () => this.note(scroller)
    scroller.addEventListener('scroll', note, { passive: true })
    this.stopFollowing = () => scroller.removeEventListener('scroll', note)
  }

  private note(scroller?: HTMLElement): void {
    this.folded = Math.min(Math.max(scroller?.scrollTop ?? 0, 0), this.way)
    if (!this.isScripted) return
    // Not on the page itself, because a change would then affect the styles of every row.
    const { header, media, tabBar } = this.parts!
    for (const part of [header, media, tabBar]) part.style.setProperty('--folded', `${this.folded}px`)
  }
}

/** The height with its fraction. Unlike the bounding box, it doesn't change when the page is moved or scaled. */
const heightOf = (element: HTMLElement) => Number.parseFloat(getComputedStyle(element).height) || 0
