/** After a flick, this part of the speed is left after each millisecond. */
const glideOn = 0.998
/** Below this speed the scrolling ends. In pixels per millisecond. */
const minSpeed = 0.02
/** If the finger rests for this long before it lifts, it is no flick. */
const restMs = 50

/**
 * Makes a finger scroll the tab even if it begins on something above the tabs, such as a button in the header. It can
 * also pull the tab down to refresh it.
 */
export function passDragsOn(
  page: HTMLElement,
  tabs: HTMLElement,
  getScroller: () => HTMLElement | undefined,
): () => void {
  let scroller: HTMLElement | undefined
  let start: Touch
  let last: { y: number; time: number } | undefined
  /** The scroll position with its fraction, which the browser would round. */
  let top = 0
  let speed = 0
  let fling = 0

  /** Passes the event on to the tab. Returns whether the tab handles it by itself, as when it is pulled down. */
  const pass = ({ type, touches }: TouchEvent) =>
    !scroller!.dispatchEvent(new TouchEvent(type, { touches: [...touches], bubbles: true, cancelable: true }))

  function begin(event: TouchEvent) {
    const isPassedOn = event.target === scroller
    if (isPassedOn || event.touches.length > 1) return
    cancelAnimationFrame(fling)
    scroller = tabs.contains(event.target as Node) ? undefined : getScroller()
    if (!scroller) return
    start = event.touches[0]!
    last = undefined
    pass(event)
  }

  function move(event: TouchEvent) {
    if (!scroller || event.target === scroller) return
    const { clientX: x, clientY: y } = event.touches[0]!
    if (!last) {
      const isAcross = Math.abs(x - start.clientX) > Math.abs(y - start.clientY)
      if (isAcross || event.defaultPrevented) {
        scroller = undefined
        return
      }
      last = { y, time: event.timeStamp }
      top = scroller.scrollTop
      speed = 0
    }
    // While something else still scrolls, the event can't be cancelled. That does no harm, because the browser has
    // nothing to scroll here.
    if (event.cancelable) event.preventDefault()
    if (pass(event)) return
    top += last.y - y
    scroller.scrollTop = top
    if (event.timeStamp > last.time) speed = (last.y - y) / (event.timeStamp - last.time)
    last = { y, time: event.timeStamp }
  }

  function end(event: TouchEvent) {
    if (!scroller || event.target === scroller) return
    pass(event)
    if (last && event.timeStamp - last.time < restMs) glide(scroller, event.timeStamp)
    scroller = undefined
  }

  function glide(element: HTMLElement, before: number) {
    fling = requestAnimationFrame((now) => {
      // The tab has reached an end, or something else has scrolled it.
      if (Math.abs(element.scrollTop - top) > 1) return
      const time = Math.max(now - before, 0)
      top += speed * time
      element.scrollTop = top
      speed *= glideOn ** time
      if (Math.abs(speed) > minSpeed) glide(element, now)
    })
  }

  const stop = new AbortController()
  const { signal } = stop
  page.addEventListener('touchstart', begin, { passive: true, signal })
  page.addEventListener('touchmove', move, { passive: false, signal })
  page.addEventListener('touchend', end, { signal })
  page.addEventListener('touchcancel', end, { signal })
  return () => {
    stop.abort()
    cancelAnimationFrame(fling)
  }
}
