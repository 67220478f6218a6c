/*
 * Drives the refresh loop with fake timers and an interval of 600 seconds, counting the calls of
 * `onRefresh`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { PeriodicRefreshBloc } from '#/ui/view_kit/refresh/periodic_refresh_bloc.ts'

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)
afterEach(() => void vi.useRealTimers())

test('an old page is refreshed while it is in sight, and soon again after a failure', async () => {
  vi.useFakeTimers()
  const bloc = new PeriodicRefreshBloc({ d: () => {}, e: () => {} }, 600)
  const onRefresh = vi.fn(async () => {})
  bloc.onRefresh = onRefresh
  await pass(700)
  expect(onRefresh).not.toHaveBeenCalled()
  bloc.isActive = () => true
  await pass(1)
  expect(onRefresh).toHaveBeenCalledTimes(1)

  // The update at 590 seconds restarts the age. After 600 more it isn't yet above the interval, so
  // the refresh comes one second later.
  await pass(590)
  bloc.updateRefreshTime()
  await pass(600)
  expect(onRefresh).toHaveBeenCalledTimes(1)
  onRefresh.mockRejectedValueOnce(new Error('Offline'))
  await pass(1)
  expect(onRefresh).toHaveBeenCalledTimes(2)
  // After a failure the next check waits 1000 + 5000 ms, so 5 seconds are too short and the sixth
  // brings the retry.
  await pass(5)
  expect(onRefresh).toHaveBeenCalledTimes(2)
  await pass(1)
  expect(onRefresh).toHaveBeenCalledTimes(3)

  bloc.dispose()
  await pass(2000)
  expect(onRefresh).toHaveBeenCalledTimes(3)
})
