import type { Stop } from '#/platform/listeners.ts'

/** The place of an element on the screen, in CSS pixels from the top left corner. */
export interface Box {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

/** The box of a view that is hidden, for example by another page. The native view can then rest. */
const nowhere: Box = { x: 0, y: 0, width: 0, height: 0 }

const seen = new Set<HTMLElement>()

/**
 * Native views lie under the page. To let them be seen, this removes the backgrounds of all elements around their
 * places.
 */
function openPlaces(): void {
  for (const element of document.querySelectorAll('[data-see-through]'))
    element.removeAttribute('data-see-through')
  for (const place of seen) {
    for (let it: Element | null = place; it; it = it.parentElement) it.setAttribute('data-see-through', '')
  }
}

/** Lets a native view be seen in the place of the element. Reports that place, and again each time it changes. */
export function followBox(element: HTMLElement, hear: (box: Box) => void): Stop {
  let last = ''
  let frame = 0
  function look() {
    const isHidden = getComputedStyle(element).visibility === 'hidden'
    const { x, y, width, height } = isHidden ? nowhere : element.getBoundingClientRect()
    const now = [x, y, width, height].join()
    if (now !== last) hear({ x, y, width, height })
    last = now
    frame = requestAnimationFrame(look)
  }
  look()
  seen.add(element)
  openPlaces()
  return () => {
    cancelAnimationFrame(frame)
    seen.delete(element)
    openPlaces()
  }
}
