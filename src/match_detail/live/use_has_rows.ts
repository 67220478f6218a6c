import { useCallback, useSyncExternalStore } from 'react'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** Whether a section has anything to show. The tab around it draws again only when that changes, not with every row. */
export function useHasRows(subject: ValueSubject<readonly unknown[]>): boolean {
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscription = subject.subscribe(onChange)
      return () => subscription.unsubscribe()
    },
    [subject],
  )
  return useSyncExternalStore(subscribe, () => (subject.value?.length ?? 0) > 0)
}
