import { createContext, type ReactNode, useContext, useDeferredValue, useState } from 'react'

/** The list that a row stands in. */
export const ListContext = createContext<{ readonly isScrolling: boolean }>({ isScrolling: false })

/**
 * What a row can do without for a moment. While its list scrolls, it is drawn only once there is time for it: the rows
 * of a fast scroll come and go with what matters alone, so that the phone keeps up.
 */
export function Later({ children }: { children: ReactNode }) {
  const list = useContext(ListContext)
  const [isAtRest] = useState(() => !list.isScrolling)
  return useDeferredValue(true, isAtRest) && children
}
