/*
 * Checks that the lock's chain of promises doesn't keep the result of an earlier write alive.
 */
import { expect, test } from 'vitest'
import { WriteLock } from '#/core/sqlite/write_lock.ts'
import { isForgotten } from '#/core/test_memory.ts'

test('A finished write leaves nothing in memory', async () => {
  const lock = new WriteLock()
  const outcome = new WeakRef(await lock.run(async () => ({})))
  // Later writes move the chain on, past the first result.
  for (let i = 0; i < 3; i++) await lock.run(async () => {})
  expect(await isForgotten(outcome)).toBe(true)
})
