import { type Result, Success } from '#/framework/vq/result.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

/** Loads the subject's value now, and after a failure again whenever the app comes back to the front. */
export function loadUntilKnown<T>(subject: ValueSubject<T>, load: () => Promise<Result<T>>): void {
  let isLoading = false
  const tryToLoad = async () => {
    if (isLoading) return
    isLoading = true
    const result = await load()
    isLoading = false
    if (!(result instanceof Success)) return
    stop()
    subject.next(result.data)
  }
  const stop = lifeCycle.onStateChange((state) => {
    if (state === 'resumed') void tryToLoad()
  })
  void tryToLoad()
}
