/**
 * On a touch screen a browser takes a swipe that scrolls nothing for "back", wherever it begins: one beyond the first
 * tab would close the page. `overscroll-behavior` on what the finger touches doesn't prevent that.
 */
export function keepSwipes(): void {
  let start: Touch | undefined
  let isRefused = false
  const begin = ({ touches }: TouchEvent) => {
    start = touches.length === 1 ? touches[0] : undefined
    isRefused = false
  }
  const move = (event: TouchEvent) => {
    // The first move decides whether the browser scrolls.
    if (start) {
      const { clientX, clientY, target } = event.touches[0]!
      const across = clientX - start.clientX
      isRefused = Math.abs(across) > Math.abs(clientY - start.clientY) && !scrolls(target as Element, -across)
      start = undefined
    }
    if (isRefused && event.cancelable) event.preventDefault()
  }
  addEventListener('touchstart', begin, { passive: true })
  addEventListener('touchmove', move, { passive: false })
}

/** Tells whether something around the element, or itself, can go on to the left or right. */
function scrolls(element: Element | null, distance: number): boolean {
  if (!element) return false
  // It may be a slider.
  if (element instanceof HTMLInputElement) return true
  const { overflowX, overscrollBehaviorX } = getComputedStyle(element)
  const room = element.scrollWidth - element.clientWidth
  if (room > 0 && /auto|scroll/.test(overflowX)) {
    if (distance < 0 ? element.scrollLeft >= 1 : element.scrollLeft <= room - 1) return true
    if (overscrollBehaviorX !== 'auto') return false
  }
  return scrolls(element.parentElement, distance)
}
