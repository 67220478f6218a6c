/*
 * Checks when a toast appears, how long it stays and who shows it. Fake timers drive its two
 * seconds, and a replaced life cycle lets a test send the app to the background. What is on the
 * screen is read from the shared router.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ToastService } from '#/app/app_services/service/toast_service.tsx'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { LifeCycleState } from '#/platform/life_cycle.ts'
import type { Listeners } from '#/platform/listeners.ts'
import { replaceSide } from '#/platform/port.ts'
import { systemToast } from '#/platform/system_toast.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

let states: Listeners<LifeCycleState>
const showBySystem = vi.fn(async () => {})
const shown = () => router.screen.value ?? []

beforeEach(() => {
  vi.useFakeTimers()
  // The toast service subscribes in its constructor, so the life cycle must be replaced before a
  // test creates one.
  states = replaceLifeCycle()
  replaceSide(systemToast, { show: showBySystem })
})
afterEach(() => {
  vi.useRealTimers()
})

test('A toast gives way to the next one, which stays for its whole time', () => {
  const toasts = new ToastService()
  toasts.show('')
  expect(shown()).toHaveLength(0)
  toasts.show('one')
  const [one] = shown()
  vi.advanceTimersByTime(1500)
  toasts.show('two')
  const [two] = shown()
  expect(shown()).toHaveLength(1)
  expect(two!.entry).not.toBe(one!.entry)
  // The first toast's timer fires 500 ms after the second toast appears and must not close it. The
  // second lasts until its own 2000 ms are over.
  vi.advanceTimersByTime(1999)
  expect(shown()).toHaveLength(1)
  vi.advanceTimersByTime(1)
  expect(shown()).toHaveLength(0)
})

test('A message that comes while the app is in the background is shown by the phone', () => {
  const toasts = new ToastService()
  states.tell('paused')
  toasts.show('in the background')
  expect(showBySystem).toHaveBeenCalledWith('in the background')
  expect(shown()).toHaveLength(0)
  states.tell('resumed')
  toasts.show('back')
  expect(shown()).toHaveLength(1)
  // Lets the last toast close, since the router outlives the test.
  vi.advanceTimersByTime(2000)
})
