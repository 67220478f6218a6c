import { onTestFinished } from 'vitest'
import { cdp } from 'vitest/browser'

export interface Point {
  x: number
  y: number
}

let isDown = false
const lift = async () => {
  if (isDown) await finger.up()
}

async function touch(type: 'touchStart' | 'touchMove' | 'touchEnd', points: Point[], timestamp?: number) {
  // The page under test stands in a frame that may be scaled down.
  const scale = window.frameElement!.getBoundingClientRect().width / window.innerWidth
  // A test that fails halfway would leave the finger on the screen, and the next one's touches would do nothing.
  if (type === 'touchStart') onTestFinished(lift)
  isDown = type !== 'touchEnd'
  const touchPoints = points.map(({ x, y }) => ({ x: x * scale, y: y * scale }))
  await cdp().send('Input.dispatchTouchEvent', { type, touchPoints, timestamp })
}

export const middleOf = (element: Element): Point => {
  const { x, y, width, height } = element.getBoundingClientRect()
  return { x: x + width / 2, y: y + height / 2 }
}

const steps = 10
const between = (from: Point, to: Point, part: number): Point => ({
  x: from.x + (to.x - from.x) * part,
  y: from.y + (to.y - from.y) * part,
})

/** For tests: touches the screen as a finger does, with all that the browser makes of it. */
export const finger = {
  down: (point: Point) => touch('touchStart', [point]),
  /** In steps, as a finger moves. */
  async move(from: Point, to: Point) {
    for (let step = 1; step <= steps; step++) await touch('touchMove', [between(from, to, step / steps)])
  },
  up: () => touch('touchEnd', []),
  /** Touches, moves and lifts in a tenth of a second by the events' own clock, however slow the machine. */
  async flick(from: Point, to: Point) {
    const start = Date.now() / 1000
    await touch('touchStart', [from], start)
    for (let step = 1; step <= steps; step++) {
      await touch('touchMove', [between(from, to, step / steps)], start + step / 100)
    }
    await touch('touchEnd', [], start + (steps + 1) / 100)
  },
}
