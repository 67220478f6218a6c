import { Failure } from '#/framework/vq/result.ts'

/** Whether the load returns or throws a `Failure`. */
export async function hasFailed(load: () => unknown): Promise<boolean> {
  try {
    return (await load()) instanceof Failure
  } catch (error) {
    if (!(error instanceof Failure)) reportError(error)
    return true
  }
}
