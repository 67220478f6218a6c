/** The nearest element around this one that scrolls up and down. */
export function scrollerOf(element: Element): HTMLElement {
  const parent = element.parentElement ?? document.documentElement
  const isScroller =
    parent === document.documentElement || /auto|scroll/.test(getComputedStyle(parent).overflowY)
  return isScroller ? parent : scrollerOf(parent)
}
