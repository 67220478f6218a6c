import { useCallback, useSyncExternalStore } from 'react'
import type { SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** Returns the latest value of a subject. Each new value redraws the view, even if it is the same object. */
export function useSubject<T>(subject: SeededSubject<T>): T
export function useSubject<T>(subject: ValueSubject<T>): T | undefined
export function useSubject<T>(subject: ValueSubject<T>): T | undefined {
  useSelected(subject, () => subject.count)
  return subject.value
}

/** Returns a part of a subject's value, such as a name. The view is only redrawn when that part changes. */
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
