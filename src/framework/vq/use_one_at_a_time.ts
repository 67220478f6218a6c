import { useRef } from 'react'

/**
 * Returns a handler for taps that ignores further taps until the work of the first one has ended. Otherwise a user who
 * taps quickly could send something twice, before a dialog covers the button.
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
