import { type RefObject, useLayoutEffect, useRef } from 'react'

/**
 * What comes in at the end of a reversed scroller doesn't move somebody who reads further up. Most browsers see to that
 * by themselves, Safari doesn't.
 */
export function useSteadyReading(scroller: RefObject<HTMLElement | null>): void {
  const last = useRef<Element>(undefined)
  useLayoutEffect(() => {
    const list = scroller.current!
    const now = list.firstElementChild!
    if (last.current?.isConnected && last.current !== now && !CSS.supports('overflow-anchor', 'auto')) {
      // Nobody must be moved by both.
      list.style.setProperty('overflow-anchor', 'none')
      const added = now.getBoundingClientRect().bottom - last.current.getBoundingClientRect().bottom
      if (list.scrollTop < -1) list.scrollTop -= added
    }
    last.current = now
  })
}
