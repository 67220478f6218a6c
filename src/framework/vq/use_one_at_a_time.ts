import { useRef } from 'react'

/**
 * For a tap that asks or sends something: ignored while an earlier one is still at it. Quick taps may all come before what
 * the first one opens covers the button.
 */
export function useOneAtATime<A extends unknown[]>(
  work: (...args: A) => Promise<void>,
): (...args: A) => void {
  const isRunning = useRef(false)
  return (...args) => {
    if (isRunning.current) return
    isRunning.current = true
    void work(...args).finally(() => {
      isRunning.current = false
    })
  }
}
