import { useCallback, useSyncExternalStore } from 'react'
import type { SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** The subject's latest value; the view draws again with every value, also with the same object. */
export function useSubject<T>(subject: SeededSubject<T>): T
export function useSubject<T>(subject: ValueSubject<T>): T | undefined
export function useSubject<T>(subject: ValueSubject<T>): T | undefined {
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscription = subject.subscribe(onChange)
      return () => subscription.unsubscribe()
    },
    [subject],
  )
  useSyncExternalStore(subscribe, () => subject.count)
  return subject.value
}
