import { useRef } from 'react'

/** Two taps within this time are one that went wrong. */
const doubleTapMs = 300

/**
 * For a button whose second tap takes back the first: gives false for the second half of a double tap. `key` says what
 * the button stands for, where that changes.
 */
export function useSingleTap(): (event: { readonly timeStamp: number }, key?: unknown) => boolean {
  const last = useRef<{ key: unknown; time: number }>(undefined)
  return ({ timeStamp: time }, key) => {
    if (last.current && last.current.key === key && time - last.current.time < doubleTapMs) return false
    last.current = { key, time }
    return true
  }
}
