import type { Stop } from '#/platform/listeners.ts'

/** In CSS pixels from the screen's top left corner. */
export interface Box {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

/** For a view that something hides, such as another page: it needs no place and can rest. */
const nowhere: Box = { x: 0, y: 0, width: 0, height: 0 }

const seen = new Set<HTMLElement>()

/** The native views lie under the page: whatever stands around their places has no background of its own meanwhile. */
function openPlaces(): void {
  for (const element of document.querySelectorAll('[data-see-through]'))
    element.removeAttribute('data-see-through')
  for (const place of seen) {
    for (let it: Element | null = place; it; it = it.parentElement) it.setAttribute('data-see-through', '')
  }
}

/** Lets a native view be seen in the element's place, and tells where that is and each move of it. */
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
