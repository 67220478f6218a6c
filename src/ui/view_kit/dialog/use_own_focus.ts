import { type RefObject, useEffect } from 'react'

/**
 * Gives the view the focus when it appears. Elements below a layer are inert, so the Tab key stays inside the view.
 */
export function useOwnFocus(view: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    // An element inside the view may already have the focus.
    if (!view.current!.contains(document.activeElement)) view.current!.focus({ preventScroll: true })
  }, [view])
}
