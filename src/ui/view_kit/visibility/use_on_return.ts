import { useEffect, useEffectEvent, useRef } from 'react'
import { useIsResting } from '#/ui/view_kit/visibility/use_is_resting.ts'

/**
 * Runs `onReturn` each time the user comes back to the view, from a page above it or from outside the app. The user may
 * have changed there what this view shows.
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
