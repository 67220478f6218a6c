import { type RefObject, useEffect, useState } from 'react'

/**
 * The view takes the focus as long as it is there. What lies below a layer can't have it, so a keyboard stays inside.
 */
export function useOwnFocus(view: RefObject<HTMLElement | null>): void {
  const [before] = useState(() => document.activeElement as HTMLElement | null)
  useEffect(() => {
    // A part of it may have taken the focus already.
    if (!view.current!.contains(document.activeElement)) view.current!.focus({ preventScroll: true })
    return () => {
      // A text field would bring the phone's keyboard back.
      const isTextField = before?.matches('input, textarea, [contenteditable]')
      if (document.activeElement === document.body && !isTextField) before?.focus({ preventScroll: true })
    }
  }, [view, before])
}
