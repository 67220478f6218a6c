import { wait } from '#/framework/vq/wait.ts'

const touchAt = (target: Element, clientY: number, identifier: number) =>
  new Touch({ identifier, target, clientX: 100, clientY })

/**
 * Pulls an element down with a finger, step by step. A second finger may touch the screen before the first one lifts.
 */
export async function pull(element: Element, distance: number, hasSecondFinger = false): Promise<void> {
  const top = element.getBoundingClientRect().top + 10
  const send = (type: string, ...places: number[]) => {
    const touches = places.map((y, finger) => touchAt(element, y, finger))
    element.dispatchEvent(new TouchEvent(type, { touches, bubbles: true, cancelable: true }))
  }
  send('touchstart', top)
  for (let step = 1; step <= 10; step++) {
    send('touchmove', top + (distance * step) / 10)
    await new Promise(requestAnimationFrame)
  }
  if (hasSecondFinger) send('touchstart', top + distance, top)
  // The finger rests before it lifts, so that this is no flick.
  await wait(60)
  send('touchend')
}
