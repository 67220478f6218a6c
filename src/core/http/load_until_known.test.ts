import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { loadUntilKnown } from '#/core/http/load_until_known.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const settle = () => vi.advanceTimersByTimeAsync(0)

test('A failed load is repeated after growing pauses, and when the user returns to the app', async () => {
  const states = replaceLifeCycle()
  const load = vi.fn<() => Promise<Result<string>>>(async () => new Failure())
  const take = vi.fn()
  await loadUntilKnown(load, take)
  await vi.advanceTimersByTimeAsync(30_000)
  expect(load.mock.calls.length).toBeGreaterThan(3)
  expect(load.mock.calls.length).toBeLessThan(7)

  load.mockClear()
  states.tell('paused')
  await vi.advanceTimersByTimeAsync(3_600_000)
  expect(load).not.toHaveBeenCalled()
  load.mockRejectedValueOnce(new Error('The phone has no id'))
  states.tell('resumed')
  await settle()
  expect(load).toHaveBeenCalledTimes(1)

  load.mockResolvedValue(new Success('known'))
  states.tell('resumed')
  await settle()
  expect(take.mock.calls).toEqual([['known']])
  states.tell('resumed')
  await vi.advanceTimersByTimeAsync(3_600_000)
  expect(load).toHaveBeenCalledTimes(2)
})

test('A request without an answer yet is not repeated when the user returns to the app', async () => {
  const states = replaceLifeCycle()
  let answer!: (result: Result<number>) => void
  const load = vi.fn(() => new Promise<Result<number>>((resolve) => (answer = resolve)))
  const take = vi.fn()
  void loadUntilKnown(load, take)
  states.tell('resumed')
  answer(new Success(1))
  await settle()
  expect(load).toHaveBeenCalledTimes(1)
  expect(take).toHaveBeenCalledTimes(1)
})
