import { useCallback, useSyncExternalStore } from 'react'
import type { SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** The subject's latest value; the view draws again with every value, also with the same object. */
export function useSubject<T>(subject: SeededSubject<T>): T
export function useSubject<T>(subject: ValueSubject<T>): T | undefined
export function useSubject<T>(subject: ValueSubject<T>): T | undefined {
  useSelected(subject, () => subject.count)
  return subject.value
}

/** Only what `select` reads from it, such as a name: the view draws again when that differs. */
export function useSelected<T, R>(subject: SeededSubject<T>, select: (value: T) => R): R
export function useSelected<T, R>(subject: ValueSubject<T>, select: (value: T | undefined) => R): R
export function useSelected<T, R>(subject: ValueSubject<T>, select: (value: T | undefined) => R): R {
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscription = subject.subscribe(onChange)
      return () => subscription.unsubscribe()
    },
    [subject],
  )
  return useSyncExternalStore(subscribe, () => select(subject.value))
}
