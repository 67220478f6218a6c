import { type RefObject, useEffect, useState } from 'react'

/**
 * Gives the view the focus while it is mounted. Elements below a layer are inert, so the Tab key stays inside the view.
 */
export function useOwnFocus(view: RefObject<HTMLElement | null>): void {
  const [before] = useState(() => document.activeElement as HTMLElement | null)
  useEffect(() => {
    // An element inside the view may already have the focus.
    if (!view.current!.contains(document.activeElement)) view.current!.focus({ preventScroll: true })
    return () => {
      // Afterwards the former element gets the focus back. A text field doesn't, because the phone's keyboard would
      // open again.
      const isTextField = before?.matches('input, textarea, [contenteditable]')
      if (document.activeElement === document.body && !isTextField) before?.focus({ preventScroll: true })
    }
  }, [view, before])
}
