import { useEffect, useEffectEvent, useRef } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

/** Runs each time that the view comes back into sight: on the page over it the user may have changed what it shows. */
export function useOnReturn(onReturn: () => void): void {
  const isVisible = useIsPageVisible()
  const wasCovered = useRef(false)
  const run = useEffectEvent(onReturn)
  useEffect(() => {
    if (isVisible && wasCovered.current) run()
    wasCovered.current = !isVisible
  }, [isVisible])
}
