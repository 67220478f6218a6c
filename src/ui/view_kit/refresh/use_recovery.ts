import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { EmptyFailure, EmptyLoading, type EmptyState } from '#/framework/vq/empty_state.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

const retryAfterMs = 10_000

/**
 * As long as a failure is all there is to see, loads again and again, so that the content comes by itself once the
 * servers answer, and at once for who comes back to the page. Gives what to show: the failure stays until then, unless
 * the user asks with `retry`.
 */
export function useRecovery<T>(
  state: EmptyState<T>,
  load: () => unknown,
): { shown: EmptyState<T>; retry: (load: () => unknown) => unknown } {
  const isPageVisible = useIsPageVisible()
  const [failure, setFailure] = useState<EmptyFailure>()
  const recover = useEffectEvent((failure: EmptyFailure) => {
    if (document.hidden) return
    setFailure(failure)
    load()
  })
  const wasVisible = useRef(isPageVisible)
  useEffect(() => {
    const hasComeBack = isPageVisible && !wasVisible.current
    wasVisible.current = isPageVisible
    if (state instanceof EmptyLoading) return
    setFailure(undefined)
    if (!(state instanceof EmptyFailure) || !isPageVisible) return
    const again = () => recover(state)
    if (hasComeBack) again()
    const timer = setInterval(again, retryAfterMs)
    window.addEventListener('online', again)
    return () => {
      clearInterval(timer)
      window.removeEventListener('online', again)
    }
  }, [state, isPageVisible])

  return {
    shown: failure && state instanceof EmptyLoading ? failure : state,
    retry(load) {
      setFailure(undefined)
      return load()
    },
  }
}
