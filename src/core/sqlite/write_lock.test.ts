import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { expect, test } from 'vitest'
import { WriteLock } from '#/core/sqlite/write_lock.ts'
import { wait } from '#/framework/vq/wait.ts'

test('A write that is over leaves nothing in memory', async () => {
  setFlagsFromString('--expose-gc')
  const collectGarbage = runInNewContext('gc')
  const lock = new WriteLock()
  const outcome = new WeakRef(await lock.run(async () => ({})))
  for (let i = 0; i < 3; i++) await lock.run(async () => {})
  await wait(0)
  collectGarbage()
  expect(outcome.deref()).toBeUndefined()
})
