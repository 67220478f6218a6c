import { type RefObject, useLayoutEffect, useRef } from 'react'

/**
 * Keeps the text in place while the user reads older lines and new ones come in at the end of a reversed scroller. Most
 * browsers do that by themselves, but Safari doesn't.
 */
export function useSteadyReading(scroller: RefObject<HTMLElement | null>): void {
  const last = useRef<Element>(undefined)
  useLayoutEffect(() => {
    const list = scroller.current!
    const now = list.firstElementChild!
    if (last.current?.isConnected && last.current !== now && !CSS.supports('overflow-anchor', 'auto')) {
      // A browser that could do it too must not move the text a second time.
      list.style.setProperty('overflow-anchor', 'none')
      const added = now.getBoundingClientRect().bottom - last.current.getBoundingClientRect().bottom
      if (list.scrollTop < -1) list.scrollTop -= added
    }
    last.current = now
  })
}
