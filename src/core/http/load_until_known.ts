import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

const firstPauseMs = 2000
const longestPauseMs = 20_000

/**
 * Loads something that the app needs once in each run. After a failure it tries again, after growing pauses and
 * whenever the user returns to the app. The promise only waits for the first attempt.
 */
export function loadUntilKnown<T>(load: () => Promise<Result<T>>, take: (data: T) => void): Promise<void> {
  let isLoading = false
  let isInFront = true
  let pauseMs = firstPauseMs
  let nextAttempt: ReturnType<typeof setTimeout> | undefined

  const tryToLoad = async () => {
    if (isLoading) return
    clearTimeout(nextAttempt)
    isLoading = true
    const result = await load().catch(Failure.from)
    isLoading = false
    if (result instanceof Success) {
      stop()
      take(result.data)
    } else if (isInFront) {
      nextAttempt = setTimeout(tryToLoad, pauseMs)
      pauseMs = Math.min(pauseMs * 2, longestPauseMs)
    }
  }
  const stop = lifeCycle.onStateChange((state) => {
    isInFront = state === 'resumed'
    if (isInFront) void tryToLoad()
    else clearTimeout(nextAttempt)
  })
  return tryToLoad()
}
