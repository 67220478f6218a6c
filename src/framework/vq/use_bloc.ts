import { useEffect, useRef } from 'react'
import type { IDispose } from '#/framework/vq/dispose.ts'

/** Makes the view's bloc once and disposes it when the view has gone. To get another bloc, give the view a key. */
export function useBloc<T extends IDispose>(create: () => T): T {
  const held = useRef<T | null>(null)
  held.current ??= create()
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
      // StrictMode unmounts and mounts again in one go: the bloc must live through that.
      queueMicrotask(() => {
        if (isMounted.current) return
        held.current?.dispose()
        held.current = null
      })
    }
  }, [])
  return held.current
}
