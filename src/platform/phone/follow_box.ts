import type { Stop } from '#/platform/listeners.ts'

/** In CSS pixels from the screen's top left corner. */
export interface Box {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

/** Tells where the element is and each move of it: a native view lies beside the page and must follow its place there. */
export function followBox(element: HTMLElement, hear: (box: Box) => void): Stop {
  let last = ''
  let frame = 0
  function look() {
    const { x, y, width, height } = element.getBoundingClientRect()
    const now = [x, y, width, height].join()
    if (now !== last) hear({ x, y, width, height })
    last = now
    frame = requestAnimationFrame(look)
  }
  look()
  return () => cancelAnimationFrame(frame)
}
