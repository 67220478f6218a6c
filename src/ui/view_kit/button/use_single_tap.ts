import { type MouseEvent, useRef } from 'react'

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

/**
 * For a bar that moves its buttons after a tap. Returns a listener for its `onClickCapture`, which stops the second half
 * of a double tap if another button has come under the finger.
 */
export function useSingleTapInBar(): (event: MouseEvent<HTMLElement>) => void {
  const last = useRef<{ button: Element | null; time: number; x: number }>(undefined)
  return (event) => {
    const { target, timeStamp: time, clientX: x } = event
    const button = (target as Element).closest('button')
    const { current } = last
    const isDoubleTap = current && time - current.time < doubleTapMs && Math.abs(x - current.x) < 20
    last.current = { button: isDoubleTap ? current.button : button, time, x }
    if (last.current.button !== button) event.stopPropagation()
  }
}
