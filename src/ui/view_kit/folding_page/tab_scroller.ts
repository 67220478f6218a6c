import { createContext, type ReactNode, type RefObject, useContext, useLayoutEffect } from 'react'
import styles from './folding_page.module.css'

/** Hears which element scrolls the tab of a folding page. */
export const TabScrollerContext = createContext<((scroller: HTMLElement | null) => void) | undefined>(
  undefined,
)

/** What a `TabPane` shows above its content: it scrolls with the header, so it has to be in the scroller. */
export const PaneBarContext = createContext<ReactNode>(undefined)

/** Lets the element fold the page around it, if there is one. It needs the class that this gives. */
export function useTabScroller(scroller: RefObject<HTMLElement | null>): string {
  const take = useContext(TabScrollerContext)
  useLayoutEffect(() => {
    take?.(scroller.current)
    return () => take?.(null)
  }, [take, scroller])
  return take ? styles.scroller! : ''
}
