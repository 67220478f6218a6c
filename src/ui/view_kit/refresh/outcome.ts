import { Failure } from '#/framework/vq/result.ts'

/** Whether a load gave or threw a `Failure`. */
export async function hasFailed(load: () => unknown): Promise<boolean> {
  try {
    return (await load()) instanceof Failure
  } catch (error) {
    if (!(error instanceof Failure)) reportError(error)
    return true
  }
}
