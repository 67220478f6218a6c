import { createContext, type RefObject } from 'react'

/**
 * The element that scrolls in the nearest `EasyRefresh`. Use it instead of `scrollerOf` where speed counts: searching
 * makes the browser lay out elements that are out of sight.
 */
export const ScrollerContext = createContext<RefObject<HTMLElement | null> | undefined>(undefined)

/** The nearest element around this one that scrolls vertically. */
export function scrollerOf(element: Element): HTMLElement {
  const parent = element.parentElement ?? document.documentElement
  const isScroller =
    parent === document.documentElement || /auto|scroll/.test(getComputedStyle(parent).overflowY)
  return isScroller ? parent : scrollerOf(parent)
}
