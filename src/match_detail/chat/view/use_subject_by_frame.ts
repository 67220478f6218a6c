import { useEffect, useReducer } from 'react'
import type { SeededSubject } from '#/framework/vq/subject.ts'

/** As `useSubject`, for one that may bring hundreds of values at once: they are drawn together, with the next frame. */
export function useSubjectByFrame<T>(subject: SeededSubject<T>): T {
  const [, draw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    let frame: number | undefined
    const subscription = subject.subscribe(() => {
      frame ??= requestAnimationFrame(() => {
        frame = undefined
        draw()
      })
    })
    return () => {
      subscription.unsubscribe()
      if (frame !== undefined) cancelAnimationFrame(frame)
    }
  }, [subject])
  return subject.value
}
