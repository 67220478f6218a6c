import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { wait } from '#/framework/vq/wait.ts'

/** For tests in Node: whether nothing holds the object any more. */
export async function isForgotten(object: WeakRef<object>): Promise<boolean> {
  setFlagsFromString('--expose-gc')
  // A reference keeps its object until the task in which it was made has ended.
  await wait(0)
  runInNewContext('gc')()
  return object.deref() === undefined
}
