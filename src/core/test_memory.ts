import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { wait } from '#/framework/vq/wait.ts'

/** For tests in Node: whether nothing refers to the object any more. */
export async function isForgotten(object: WeakRef<object>): Promise<boolean> {
  setFlagsFromString('--expose-gc')
  // A new `WeakRef` keeps its object until the current task has ended.
  await wait(0)
  runInNewContext('gc')()
  return object.deref() === undefined
}
