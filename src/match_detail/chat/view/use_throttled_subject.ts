import { useEffect, useReducer } from 'react'
import { asyncScheduler, throttleTime } from 'rxjs'
import type { SeededSubject } from '#/framework/vq/subject.ts'

/** As `useSubject`, for one that brings many values a second: after each that is drawn, the next waits for so long. */
export function useThrottledSubject<T>(subject: SeededSubject<T>, pauseMs: number): T {
  const [, draw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    const throttled = throttleTime<T>(pauseMs, asyncScheduler, { leading: true, trailing: true })
    const subscription = subject.pipe(throttled).subscribe(draw)
    return () => subscription.unsubscribe()
  }, [subject, pauseMs])
  return subject.value
}
