import { createContext, type ReactNode, useContext, useEffect } from 'react'

/** Tells the lazy list or stack around whether the present row or page must stay mounted. */
export const KeepAliveContext = createContext<(isKept: boolean) => void>(() => {})

/** Keeps the tab page or list row around it mounted when it is out of sight. */
export function KeepAliveWidget({ children }: { children: ReactNode }) {
  const keep = useContext(KeepAliveContext)
  useEffect(() => {
    keep(true)
    return () => keep(false)
  }, [keep])
  return children
}
