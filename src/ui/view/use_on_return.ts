import { useEffect, useEffectEvent, useRef } from 'react'
import { useIsResting } from '#/ui/view/use_is_resting.ts'

/**
 * Runs each time that the user comes back to the view, from a page over it or from outside the app: there he may have
 * changed what it shows.
 */
export function useOnReturn(onReturn: () => void): void {
  const isResting = useIsResting()
  const wasResting = useRef(false)
  const run = useEffectEvent(onReturn)
  useEffect(() => {
    if (!isResting && wasResting.current) run()
    wasResting.current = isResting
  }, [isResting])
}
