export interface PullListener {
  /**
   * `distance` is in pixels from where the pull began. It is negative if the finger has moved back up beyond that
   * point.
   */
  onPull(distance: number): void
  /** `speed` is in pixels per millisecond. It is positive if the finger moves down. */
  onRelease(distance: number, speed: number): void
}

interface Point {
  readonly x: number
  readonly y: number
  readonly time: number
}

/** If the mouse moves less than this, it is a click. In pixels. */
const mouseSlop = 6
/** If the finger rests for this long before it lifts, it is no flick. */
const restMs = 50

const pointOf = (event: Event, { clientX, clientY }: Touch | PointerEvent): Point => ({
  x: clientX,
  y: clientY,
  time: event.timeStamp,
})

function isAtTop(target: Element, element: Element): boolean {
  if (target.scrollTop >= 1) return false
  return target === element || !target.parentElement || isAtTop(target.parentElement, element)
}

/**
 * Reports when a finger or a pressed mouse pulls the element down. This only starts if everything under the finger is
 * scrolled to its top. If such elements lie inside each other, the inner one gets the pull.
 */
export function watchPull(element: HTMLElement, { onPull, onRelease }: PullListener): () => void {
  let start: Point | undefined
  let last: Point | undefined
  let speed = 0
  let isPulling = false

  function begin(target: EventTarget | null, point: Point) {
    start = isAtTop(target as Element, element) ? point : undefined
    isPulling = false
  }

  function move(event: Event, point: Point, slop = 0): void {
    if (!start) return
    if (!isPulling) {
      const [across, down] = [Math.abs(point.x - start.x), point.y - start.y]
      if (Math.max(across, Math.abs(down)) <= slop) return
      // The browser can only be kept from scrolling at the first move.
      if (down <= across || event.defaultPrevented || !event.cancelable) {
        start = undefined
        return
      }
      isPulling = true
      start = last = point
    }
    event.preventDefault()
    if (point.time > last!.time) speed = (point.y - last!.y) / (point.time - last!.time)
    last = point
    onPull(point.y - start.y)
  }

  function end(event: Event) {
    if (start && isPulling) onRelease(last!.y - start.y, event.timeStamp - last!.time < restMs ? speed : 0)
    start = undefined
  }

  const stop = new AbortController()
  const on = <K extends keyof HTMLElementEventMap>(
    type: K,
    hear: (event: HTMLElementEventMap[K]) => void,
    isPassive = true,
  ) => element.addEventListener(type, hear, { passive: isPassive, signal: stop.signal })

  on('touchstart', (event) => {
    // A second finger must not end the pull of the first one, which would then never be released.
    if (event.touches.length === 1) begin(event.target, pointOf(event, event.touches[0]!))
  })
  on('touchmove', (event) => move(event, pointOf(event, event.touches[0]!)), false)
  on('touchend', end)
  on('touchcancel', end)

  on('pointerdown', (event) => {
    // On text that can be selected, a pressed mouse selects it instead of pulling.
    const isPull =
      event.pointerType === 'mouse' && getComputedStyle(event.target as Element).userSelect === 'none'
    if (isPull) begin(event.target, pointOf(event, event))
  })
  on(
    'pointermove',
    (event) => {
      if (event.pointerType !== 'mouse' || event.buttons !== 1) return
      move(event, pointOf(event, event), mouseSlop)
      // After the pull, the browser fires a click. It now hits the element itself and nothing inside it.
      if (start && isPulling) element.setPointerCapture(event.pointerId)
    },
    false,
  )
  on('pointerup', (event) => event.pointerType === 'mouse' && end(event))
  // Otherwise the browser would start to drag a pressed picture or link.
  on('dragstart', (event) => event.preventDefault(), false)
  return () => stop.abort()
}
