export interface PullListener {
  /** `distance` in pixels from where the pull began, below 0 when the finger went back up beyond it. */
  onPull(distance: number): void
  /** `speed` in pixels per millisecond, downwards. */
  onRelease(distance: number, speed: number): void
}

interface Point {
  readonly x: number
  readonly y: number
  readonly time: number
}

/** A mouse that moves less than this is clicking. */
const mouseSlop = 6
/** A finger that rests this long before it lifts flings nothing. */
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
 * Hears of a finger, or a held mouse, that pulls the element down while everything under it is scrolled to its top.
 * Where one element that can be pulled lies in another, the inner one goes first.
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
      // Only the first move can still keep the browser from scrolling.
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
    // A second finger must not end the pull of the first, which would never be released.
    if (event.touches.length === 1) begin(event.target, pointOf(event, event.touches[0]!))
  })
  on('touchmove', (event) => move(event, pointOf(event, event.touches[0]!)), false)
  on('touchend', end)
  on('touchcancel', end)

  on('pointerdown', (event) => {
    // A mouse that presses on text selects it.
    const isPull =
      event.pointerType === 'mouse' && getComputedStyle(event.target as Element).userSelect === 'none'
    if (isPull) begin(event.target, pointOf(event, event))
  })
  on(
    'pointermove',
    (event) => {
      if (event.pointerType !== 'mouse' || event.buttons !== 1) return
      move(event, pointOf(event, event), mouseSlop)
      // The click that follows then hits nothing inside.
      if (start && isPulling) element.setPointerCapture(event.pointerId)
    },
    false,
  )
  on('pointerup', (event) => event.pointerType === 'mouse' && end(event))
  // In place of moving the mouse, a browser would carry off the picture or link that was pressed.
  on('dragstart', (event) => event.preventDefault(), false)
  return () => stop.abort()
}
