import { useRef } from 'react'

/** Two taps within this time count as an accidental double tap. */
const doubleTapMs = 300

/**
 * For a button whose second tap takes back the first. Returns a function that is false for the second half of a double
 * tap. If the button can stand for different things, `key` says for which one it stands now.
 */
export function useSingleTap(): (event: { readonly timeStamp: number }, key?: unknown) => boolean {
  const last = useRef<{ key: unknown; time: number }>(undefined)
  return ({ timeStamp: time }, key) => {
    if (last.current && last.current.key === key && time - last.current.time < doubleTapMs) return false
    last.current = { key, time }
    return true
  }
}
