import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Loop } from '#/framework/vq/loop.ts'

const page = Object.assign(new EventTarget(), { hidden: false })
const logger = { d: vi.fn(), e: vi.fn() }
let loop: Loop | undefined

function show(isShown: boolean) {
  page.hidden = !isShown
  page.dispatchEvent(new Event('visibilitychange'))
}

function startLoop(pass: () => unknown) {
  loop = new Loop(logger, () => 1000, pass)
  return loop
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('document', page)
})
afterEach(() => {
  loop?.dispose()
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

test('rests while the page is hidden, and runs once at once on return', async () => {
  const pass = vi.fn()
  startLoop(pass)
  await vi.advanceTimersByTimeAsync(2500)
  // Passes ran at 1000 and 2000 ms.
  expect(pass).toHaveBeenCalledTimes(2)
  show(false)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(pass).toHaveBeenCalledTimes(2)
  show(true)
  // The pause ran out while the page was hidden, so the event itself starts the pass, without a
  // timer.
  expect(pass).toHaveBeenCalledTimes(3)
  await vi.advanceTimersByTimeAsync(900)
  show(false)
  show(true)
  // Only 900 of the 1000 ms have passed, so the return starts nothing.
  expect(pass).toHaveBeenCalledTimes(3)
})

test('never runs two passes at a time; one that is asked for meanwhile follows at once', async () => {
  const pass = vi.fn(() => new Promise((resolve) => setTimeout(resolve, 5000)))
  const running = startLoop(pass)
  running.wake()
  expect(pass).toHaveBeenCalledTimes(1)
  // No pause exists during a pass, so this call is only remembered. It takes effect when the pass
  // ends at 5000 ms.
  running.wake()
  await vi.advanceTimersByTimeAsync(4900)
  expect(pass).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(100)
  expect(pass).toHaveBeenCalledTimes(2)
})

test('goes on after any error, until it is disposed', async () => {
  const pass = vi.fn(() => {
    throw new Error('boom')
  })
  startLoop(pass)
  await vi.advanceTimersByTimeAsync(3000)
  expect(pass).toHaveBeenCalledTimes(3)
  expect(logger.e).toHaveBeenCalledTimes(3)
  loop?.dispose()
  show(true)
  loop?.wake()
  await vi.advanceTimersByTimeAsync(3000)
  expect(pass).toHaveBeenCalledTimes(3)
})
