import { measureElement, observeElementRect, useVirtualizer } from '@tanstack/react-virtual'
import { type RefObject, useLayoutEffect, useState } from 'react'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'

type Options = Omit<
  Parameters<typeof useVirtualizer<HTMLElement, HTMLElement>>[0],
  'getScrollElement' | 'scrollMargin' | 'observeElementRect' | 'measureElement' | 'anchorTo'
>

/** Lays out the rows of a list that stands in anything that scrolls, with other content before and after it. */
export function useRowVirtualizer(list: RefObject<HTMLElement | null>, options: Options) {
  const [scroller, setScroller] = useState<HTMLElement | null>(null)
  const [top, setTop] = useState(0)

  useLayoutEffect(() => {
    const scroller = scrollerOf(list.current!)
    /** What stands above may come, go and change its height. */
    const measureTop = () => {
      const distance = list.current!.getBoundingClientRect().top - scroller.getBoundingClientRect().top
      setTop(Math.round(distance + scroller.scrollTop))
    }
    measureTop()
    setScroller(scroller)
    scroller.addEventListener('scroll', measureTop, { passive: true })
    return () => scroller.removeEventListener('scroll', measureTop)
  }, [list])

  return useVirtualizer<HTMLElement, HTMLElement>({
    ...options,
    getScrollElement: () => scroller,
    scrollMargin: top,
    // In a hidden tab everything measures 0: the list would forget its place.
    observeElementRect: (list, hear) => observeElementRect(list, (size) => size.height > 0 && hear(size)),
    measureElement(row, entry, list) {
      const height = measureElement(row, entry, list)
      const isHidden = height === 0 && scroller?.clientHeight === 0
      return isHidden ? list.measurementsCache[list.indexFromElement(row)]!.size : height
    },
    // New rows at the top come into view; whoever has scrolled down keeps looking at the same rows.
    anchorTo: scroller && scroller.scrollTop > top ? 'end' : 'start',
  })
}
