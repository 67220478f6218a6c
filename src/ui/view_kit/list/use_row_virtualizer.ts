import {
  measureElement,
  observeElementOffset,
  observeElementRect,
  useVirtualizer,
} from '@tanstack/react-virtual'
import { type Key, type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { whileScrolling } from '#/ui/view_kit/refresh/while_scrolling.ts'

type Options = Omit<
  Parameters<typeof useVirtualizer<HTMLElement, HTMLElement>>[0],
  | 'getScrollElement'
  | 'scrollMargin'
  | 'observeElementRect'
  | 'observeElementOffset'
  | 'measureElement'
  | 'anchorTo'
  | 'getItemKey'
> & {
  getItemKey: (index: number) => Key
  /** Rows that come in above leave those on screen where they are, also when the list is at its top. */
  keepsPlace?: boolean
}

export type RowVirtualizer = ReturnType<typeof useRowVirtualizer>

/** Lays out the rows of a list that stands in anything that scrolls, with other content before and after it. */
export function useRowVirtualizer(
  list: RefObject<HTMLElement | null>,
  { keepsPlace = false, ...options }: Options,
) {
  const [scroller, setScroller] = useState<HTMLElement | null>(null)
  const [top, setTop] = useState(0)
  const [isAtTop, setIsAtTop] = useState(true)

  useLayoutEffect(() => {
    const scroller = scrollerOf(list.current!)
    /** What stands above may come, go and change its height. */
    const measureTop = () => {
      const distance = Math.round(
        list.current!.getBoundingClientRect().top - scroller.getBoundingClientRect().top,
      )
      setTop(distance + Math.round(scroller.scrollTop))
      setIsAtTop(distance >= 0)
    }
    measureTop()
    setScroller(scroller)
    return whileScrolling(scroller, measureTop)
  }, [list])

  const firstKey = options.count > 0 ? options.getItemKey(0) : undefined
  const lastFirstKey = useRef(firstKey)
  useLayoutEffect(() => {
    lastFirstKey.current = firstKey
  }, [firstKey])
  let earlierRows = 0
  if (keepsPlace && isAtTop && firstKey !== lastFirstKey.current) {
    while (earlierRows < options.count && options.getItemKey(earlierRows) !== lastFirstKey.current)
      earlierRows++
    // It is another list.
    if (earlierRows === options.count) earlierRows = 0
  }

  const isHidden = () => scroller?.clientHeight === 0
  const virtualizer = useVirtualizer<HTMLElement, HTMLElement>({
    ...options,
    getScrollElement: () => scroller,
    scrollMargin: top,
    // In a hidden tab everything measures 0: the list would forget its place.
    observeElementRect(list, hear) {
      let wasHidden = false
      return observeElementRect(list, (size) => {
        // What came in above in the meantime could not scroll it.
        if (wasHidden && size.height > 0 && list.scrollOffset) scroller!.scrollTop = list.scrollOffset
        wasHidden = size.height === 0
        if (!wasHidden) hear(size)
      })
    },
    // A scroll may end when the tab is already hidden.
    observeElementOffset: (list, hear) =>
      observeElementOffset(list, (offset, isScrolling) =>
        hear((isHidden() && list.scrollOffset) || offset, isScrolling),
      ),
    measureElement(row, entry, list) {
      const height = measureElement(row, entry, list)
      return height === 0 && isHidden() ? list.measurementsCache[list.indexFromElement(row)]!.size : height
    },
    // New rows at the top come into view; whoever has scrolled down keeps looking at the same rows. A short list is held
    // no longer than it must be: it would jump to its end when its rows turn out higher than expected.
    anchorTo: isAtTop && earlierRows === 0 ? 'start' : 'end',
  })
  if (earlierRows > 0) {
    // Some of them come into view beside what stands above the list: their true heights must not move the others.
    virtualizer.shouldAdjustScrollPositionOnItemSizeChange = ({ index }) => index < earlierRows
  } else if (!isAtTop) {
    virtualizer.shouldAdjustScrollPositionOnItemSizeChange = undefined
  }
  return virtualizer
}
