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
  /** Rows that are added at the top don't move the rows on the screen, even if the list is scrolled to its top. */
  keepsPlace?: boolean
}

export type RowVirtualizer = ReturnType<typeof useRowVirtualizer>

/**
 * Decides which rows of a long list are built, and where they stand. The list may stand inside any scrolling element,
 * with other content above and below it.
 */
export function useRowVirtualizer(
  list: RefObject<HTMLElement | null>,
  { keepsPlace = false, ...options }: Options,
) {
  const [scroller, setScroller] = useState<HTMLElement | null>(null)
  const [top, setTop] = useState(0)
  const [isAtTop, setIsAtTop] = useState(true)

  useLayoutEffect(() => {
    const scroller = scrollerOf(list.current!)
    /** The content above the list can appear, disappear and change its height. */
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
    // None of the former rows is left, so this is another list.
    if (earlierRows === options.count) earlierRows = 0
  }

  const isHidden = () => scroller?.clientHeight === 0
  const virtualizer = useVirtualizer<HTMLElement, HTMLElement>({
    ...options,
    getScrollElement: () => scroller,
    scrollMargin: top,
    // In a hidden tab every size is 0. The list would forget its scroll position.
    observeElementRect(list, hear) {
      let wasHidden = false
      return observeElementRect(list, (size) => {
        // While the tab was hidden, new rows at the top couldn't scroll the list.
        if (wasHidden && size.height > 0 && list.scrollOffset) scroller!.scrollTop = list.scrollOffset
        wasHidden = size.height === 0
        if (!wasHidden) hear(size)
      })
    },
    // A scroll may end after the tab has been hidden.
    observeElementOffset: (list, hear) =>
      observeElementOffset(list, (offset, isScrolling) =>
        hear((isHidden() && list.scrollOffset) || offset, isScrolling),
      ),
    measureElement(row, entry, list) {
      const height = measureElement(row, entry, list)
      return height === 0 && isHidden() ? list.measurementsCache[list.indexFromElement(row)]!.size : height
    },
    // At the top, new rows come into view. Further down, the rows on the screen keep their place. 'end' is used only
    // then: a short list would jump to its end if its rows are higher than expected.
    anchorTo: isAtTop && earlierRows === 0 ? 'start' : 'end',
  })
  if (earlierRows > 0) {
    // Some of the new rows may be visible below the content above the list. When their real heights are known, the rows
    // further down must not move.
    virtualizer.shouldAdjustScrollPositionOnItemSizeChange = ({ index }) => index < earlierRows
  } else if (!isAtTop) {
    virtualizer.shouldAdjustScrollPositionOnItemSizeChange = undefined
  }
  return virtualizer
}
