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
  // The page under test is in a frame that may be scaled down.
  const scale = window.frameElement!.getBoundingClientRect().width / window.innerWidth
  // If a test fails halfway, the finger would stay on the screen, and the touches of the next test would do nothing.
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

/** For tests: touches the screen as a real finger does, so that the browser creates all events itself. */
export const finger = {
  down: (point: Point) => touch('touchStart', [point]),
  /** Moves in several steps, as a finger does. */
  async move(from: Point, to: Point) {
    for (let step = 1; step <= steps; step++) await touch('touchMove', [between(from, to, step / steps)])
  },
  up: () => touch('touchEnd', []),
  /** Touches, moves and lifts within a tenth of a second. The events carry these times even if the machine is slow. */
  async flick(from: Point, to: Point) {
    const start = Date.now() / 1000
    await touch('touchStart', [from], start)
    for (let step = 1; step <= steps; step++) {
      await touch('touchMove', [between(from, to, step / steps)], start + step / 100)
    }
    await touch('touchEnd', [], start + (steps + 1) / 100)
  },
}
