const touchAt = (target: Element, clientY: number) =>
  new Touch({ identifier: 1, target, clientX: 100, clientY })

/** Puts a finger on the element, moves it down step by step, and lifts it. */
export async function pull(element: Element, distance: number): Promise<void> {
  const top = element.getBoundingClientRect().top + 10
  const send = (type: string, y?: number) => {
    const touches = y === undefined ? [] : [touchAt(element, y)]
    element.dispatchEvent(new TouchEvent(type, { touches, bubbles: true, cancelable: true }))
  }
  send('touchstart', top)
  for (let step = 1; step <= 10; step++) {
    send('touchmove', top + (distance * step) / 10)
    await new Promise(requestAnimationFrame)
  }
  // It rests before it lifts: no flick.
  await new Promise((resolve) => setTimeout(resolve, 60))
  send('touchend')
}
