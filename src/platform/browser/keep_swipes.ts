/**
 * Keeps the browser from going back when the user swipes. On a touch screen, browsers take a sideways swipe for "back"
 * if nothing scrolls. So a swipe beyond the first tab would close the page. `overscroll-behavior` doesn't prevent that.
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

/** Whether the element, or one around it, can scroll in this direction. */
function scrolls(element: Element | null, distance: number): boolean {
  if (!element) return false
  // The input may be a slider, which follows the finger.
  if (element instanceof HTMLInputElement) return true
  const { overflowX, overscrollBehaviorX } = getComputedStyle(element)
  const room = element.scrollWidth - element.clientWidth
  if (room > 0 && /auto|scroll/.test(overflowX)) {
    if (distance < 0 ? element.scrollLeft >= 1 : element.scrollLeft <= room - 1) return true
    if (overscrollBehaviorX !== 'auto') return false
  }
  return scrolls(element.parentElement, distance)
}
