import { lifeCycle } from '#/platform/life_cycle.ts'
import type { Stop } from '#/platform/listeners.ts'

/**
 * An answer usually arrives when the user returns from the other app, or just after. It isn't awaited longer than this.
 */
const answerMs = 1000
/** The other app should have opened within this time. */
const openingMs = 15_000

/**
 * Watches a question that another app asks the user. Calls `hear` when the user has returned without an answer, or when
 * that app has never opened. An answer may still come later.
 */
export function whenOtherAppIsSilent(hear: () => void): Stop {
  let timer = setTimeout(hear, openingMs)
  const stopListening = lifeCycle.onStateChange((state) => {
    clearTimeout(timer)
    if (state === 'resumed') timer = setTimeout(hear, answerMs)
  })
  return () => {
    clearTimeout(timer)
    stopListening()
  }
}
