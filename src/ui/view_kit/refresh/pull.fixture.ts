import { wait } from '#/framework/vq/wait.ts'

const touchAt = (target: Element, clientY: number, identifier: number) =>
  new Touch({ identifier, target, clientX: 100, clientY })

/** Puts a finger on the element, moves it down step by step, and lifts it. A second one may touch down before that. */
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
  // It rests before it lifts: no flick.
  await wait(60)
  send('touchend')
}
