import { createContext, type ReactNode, type RefObject, useContext, useLayoutEffect } from 'react'
import styles from './folding_page.module.css'

/** Takes the element that scrolls the tab of a `FoldingPage`. */
export const TabScrollerContext = createContext<((scroller: HTMLElement | null) => void) | undefined>(
  undefined,
)

/**
 * The bar of the `TabPane` around. An `EasyRefresh` draws it inside its own scroller, because the bar must move
 * together with the header.
 */
export const PaneBarContext = createContext<ReactNode>(undefined)

/**
 * Makes a scrolling element fold the `FoldingPage` around it, if there is one. Returns the class that the element needs
 * for this.
 */
export function useTabScroller(scroller: RefObject<HTMLElement | null>): string {
  const take = useContext(TabScrollerContext)
  useLayoutEffect(() => {
    take?.(scroller.current)
    return () => take?.(null)
  }, [take, scroller])
  return take ? styles.scroller! : ''
}
