import { lifeCycle } from '#/platform/life_cycle.ts'
import type { Stop } from '#/platform/listeners.ts'

/** The other app's answer comes with the return from it, or just after. */
const answerMs = 1000
/** The other app should have opened by then. */
const openingMs = 15_000

/**
 * For a question that another app puts to the person: calls back when he has come home and no answer with him, or when
 * that app has never opened. An answer may still come after that.
 */
export function whenUnanswered(hear: () => void): Stop {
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
