import { createContext, type RefObject } from 'react'

/** Of what an `EasyRefresh` holds. To look for it makes the browser lay out what is out of sight. */
export const ScrollerContext = createContext<RefObject<HTMLElement | null> | undefined>(undefined)

/** The nearest element around this one that scrolls up and down. */
export function scrollerOf(element: Element): HTMLElement {
  const parent = element.parentElement ?? document.documentElement
  const isScroller =
    parent === document.documentElement || /auto|scroll/.test(getComputedStyle(parent).overflowY)
  return isScroller ? parent : scrollerOf(parent)
}
