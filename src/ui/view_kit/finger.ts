import { cdp } from 'vitest/browser'

export interface Point {
  x: number
  y: number
}

const touch = async (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: Point[]) => {
  // The page under test stands in a frame that may be scaled down.
  const scale = window.frameElement!.getBoundingClientRect().width / window.innerWidth
  const touchPoints = points.map(({ x, y }) => ({ x: x * scale, y: y * scale }))
  await cdp().send('Input.dispatchTouchEvent', { type, touchPoints })
}

export const middleOf = (element: Element): Point => {
  const { x, y, width, height } = element.getBoundingClientRect()
  return { x: x + width / 2, y: y + height / 2 }
}

/** For tests: touches the screen as a finger does, with all that the browser makes of it. */
export const finger = {
  down: (point: Point) => touch('touchStart', point),
  /** In steps, as a finger moves. */
  async move(from: Point, to: Point) {
    for (let step = 1; step <= 10; step++) {
      const part = step / 10
      await touch('touchMove', { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part })
    }
  },
  up: () => touch('touchEnd'),
}
