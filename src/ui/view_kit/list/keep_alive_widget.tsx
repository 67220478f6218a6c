import { createContext, type ReactNode, useContext, useEffect } from 'react'

/** Tells the lazy list or stack around whether this entry of it has to stay built. */
export const KeepAliveContext = createContext<(isKept: boolean) => void>(() => {})

/** Stays built, once shown, when the tab page or list row around it is out of sight. */
export function KeepAliveWidget({ children }: { children: ReactNode }) {
  const keep = useContext(KeepAliveContext)
  useEffect(() => {
    keep(true)
    return () => keep(false)
  }, [keep])
  return children
}
