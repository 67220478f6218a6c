import { type RefObject, useEffect, useState } from 'react'

/**
 * When a page or layer closes, the element that had the focus before gets it back, so that the Tab key goes on there.
 * `frame` is the element around the page or layer.
 */
export function useReturnedFocus(frame: RefObject<HTMLElement | null>, isLeaving: boolean): void {
  const [before] = useState(() => document.activeElement as HTMLElement | null)
  const [wasMarked] = useState(() => before?.matches(':focus-visible'))
  useEffect(() => {
    if (!isLeaving) return
    const { activeElement } = document
    const isElsewhere = activeElement !== document.body && !frame.current!.contains(activeElement)
    // A text field doesn't get the focus back, because the phone's keyboard would open again.
    const isTextField = before?.matches('input, textarea, [contenteditable]')
    if (!before || isElsewhere || isTextField) return
    // After typing, the browser would draw a frame around a button that was tapped.
    before.focus({ preventScroll: true, focusVisible: wasMarked })
    // Older browsers do so all the same. Without the focus too, the Tab key goes on here.
    if (!wasMarked && before.matches(':focus-visible')) before.blur()
  }, [frame, isLeaving, before, wasMarked])
}
