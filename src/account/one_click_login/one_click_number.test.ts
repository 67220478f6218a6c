/*
 * Checks that one click is offered only if the SDK confirms a number in time, with faults that
 * make it deny, fail, hang or answer late.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isOneClickLoginReady } from '#/account/one_click_login/one_click_number.ts'
import { oneClickLogin } from '#/platform/one_click_login.ts'
import { disturb, type Fault } from '#/platform/port.ts'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  disturb(oneClickLogin, 'isPreLoginValid')
  vi.useRealTimers()
})

test.each<[Fault, boolean]>([
  [{ answer: true }, true],
  [{ answer: undefined }, false],
  [{ fail: new Error('no card') }, false],
  [{ hang: true }, false],
  [{ delayMs: 10_000 }, false],
])('when the carrier’s SDK does %j, one click is offered: %s', async (fault, isReady) => {
  disturb(oneClickLogin, 'isPreLoginValid', fault)
  const ready = isOneClickLoginReady()
  // Moves the fake clock to the end of the app's patience; an answer after 10,000 ms comes too
  // late.
  await vi.advanceTimersByTimeAsync(3000)
  expect(await ready).toBe(isReady)
})
