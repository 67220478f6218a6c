import type { Key } from 'react'

interface Parts {
  readonly page: HTMLElement
  readonly bar: HTMLElement
  readonly header: HTMLElement
  readonly media: HTMLElement
  readonly tabBar: HTMLElement
}

const glideTiming = { duration: 200, easing: 'ease-out' }

/** Lets something that has just changed its place by a distance in pixels come from where it was. */
const glide = (element: HTMLElement, distance: number) =>
  element.animate({ translate: [`0 ${-distance}px`, '0 0'] }, glideTiming)

/** Ties what lies above the tabs to the scroller of the chosen one, and keeps the other tabs' scrollers in step. */
export class Fold {
  /** Where a browser lacks scroll timelines, a script tells the style sheet how far the page is folded. */
  readonly isScripted = !CSS.supports('timeline-scope: --tab')
  /** A header that comes now leaves the rows on the screen where they are, also at the top. */
  isHeaderLate = false
  private parts?: Parts
  private readonly scrollers = new Map<Key, HTMLElement>()
  private readonly fillings = new Map<Key, HTMLElement>()
  private chosen?: Key
  private stopFollowing?: () => void
  private headerHeight = 0
  private mediaHeight = 0
  private pinnedHeight = 0
  /** How far the page can be folded, and how far it is. */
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

  /** A tab that fills the rest leaves the page unfolded. */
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
    // Otherwise nothing would be between the tab and the header that still comes down to it.
    filling?.animate({ '--raised': [`${before}px`, '0px'] }, glideTiming)
  }

  /** Before another tab comes into view. */
  alignOthers(): void {
    for (const [tab, scroller] of this.scrollers) if (tab !== this.chosen) this.align(scroller)
    for (const [tab, filling] of this.fillings) if (tab !== this.chosen) this.raise(filling, this.folded)
  }

  /** What stands above the tabs has changed its height, or the media box its place. */
  measure(): void {
    const { page, bar, header, media, tabBar } = this.parts!
    const place = page.dataset.media
    if (page.clientHeight === 0 || place === 'fullScreen') return
    const tops = Array.from(this.scrollers.values(), (scroller) => [scroller, scroller.scrollTop] as const)
    const wasClosed = this.mediaHeight === 0
    const wasPinned = this.pinnedHeight > 0
    const tabBarTop = this.tabBarTop
    // The bar's height first: the header begins behind the bar.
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
      // Who reads further down keeps his row. A media box that opens shows whole.
      const isFolded = (top > 0 || this.isHeaderLate) && top > this.way - 1
      const isOpening = wasClosed && this.mediaHeight > 0
      scroller.scrollTop = isFolded ? top + way - this.way : isOpening ? 0 : Math.min(top, way)
    }
    this.way = way
    this.note(this.scroller)
    if (wasClosed || this.mediaHeight === 0 || wasPinned === this.pinnedHeight > 0) return
    // For who reads further down, it leaves or comes back with this.
    const distance = this.tabBarTop - tabBarTop
    for (const part of [media, tabBar, this.scroller]) if (part && distance !== 0) glide(part, distance)
  }

  /** Below the bar. */
  private get tabBarTop(): number {
    return this.way + this.pinnedHeight - this.folded
  }

  /** Unless it stands further down, a scroller takes over how far the page is folded. */
  private align(scroller: HTMLElement): void {
    if (scroller.scrollTop < this.way + 1) scroller.scrollTop = this.folded
  }

  /** Up to where the folded header ends. */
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
    if (this.isScripted) this.parts!.page.style.setProperty('--folded', `${this.folded}px`)
  }
}

/** With its fractions, and whatever the page itself is moved or scaled by. */
const heightOf = (element: HTMLElement) => Number.parseFloat(getComputedStyle(element).height) || 0
