import { useEffect, useEffectEvent } from 'react'
import type { Observable } from 'rxjs'

/** Calls `onData` for the events of a stream while the view is mounted. To draw the latest value, use `useSubject`. */
export function useListen<T>(stream: Observable<T>, onData: (value: T) => void): void {
  const hear = useEffectEvent(onData)
  useEffect(() => {
    const subscription = stream.subscribe((value) => hear(value))
    return () => subscription.unsubscribe()
  }, [stream])
}
