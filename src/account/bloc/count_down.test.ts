/*
 * Checks the countdown with fake timers: that it follows the clock instead of counting ticks, and
 * that it leaves no timer behind at zero or after `dispose`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CountDown } from '#/account/bloc/count_down.ts'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

test('counts a minute, also while the app is in the background', () => {
  const countDown = new CountDown()
  countDown.start()
  expect(countDown.secondsLeft.value).toBe(60)
  vi.advanceTimersByTime(1000)
  expect(countDown.secondsLeft.value).toBe(59)

  // The clock jumps 50 seconds while only one timer fires, as after a sleep: 59 - 50 leaves 9.
  const asleep = vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 50_000)
  vi.advanceTimersToNextTimer()
  expect(countDown.secondsLeft.value).toBe(9)
  asleep.mockRestore()
  vi.advanceTimersByTime(60_000)
  expect(countDown.secondsLeft.value).toBe(0)
  expect(vi.getTimerCount()).toBe(0)
})

test('an answer that comes after the page has closed starts no countdown', () => {
  const countDown = new CountDown()
  countDown.dispose()
  countDown.start()
  expect(vi.getTimerCount()).toBe(0)
})
