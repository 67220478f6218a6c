import { Failure } from '#/framework/vq/result.ts'

/** Runs the load and tells whether it has failed: by returning a `Failure`, or by throwing something. */
export async function loadFails(load: () => unknown): Promise<boolean> {
  try {
    return (await load()) instanceof Failure
  } catch (error) {
    if (!(error instanceof Failure)) reportError(error)
    return true
  }
}
