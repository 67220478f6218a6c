import { useEffect, useReducer } from 'react'
import { asyncScheduler, throttleTime } from 'rxjs'
import type { SeededSubject } from '#/framework/vq/subject.ts'

/** Like `useSubject`, but for a subject with many values a second: the view is drawn at most once in `pauseMs`. */
export function useThrottledSubject<T>(subject: SeededSubject<T>, pauseMs: number): T {
  const [, draw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    const throttled = throttleTime<T>(pauseMs, asyncScheduler, { leading: true, trailing: true })
    const subscription = subject.pipe(throttled).subscribe(draw)
    return () => subscription.unsubscribe()
  }, [subject, pauseMs])
  return subject.value
}
