import { useEffect, useState } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

/** Another page or tab covers this view, or the app is in the background: for what goes on by itself, such as a video. */
export function useIsResting(): boolean {
  const isPageVisible = useIsPageVisible()
  const [isAppPaused, setIsAppPaused] = useState(false)
  useEffect(
    () =>
      lifeCycle.onStateChange((state) => {
        if (state !== 'inactive') setIsAppPaused(state === 'paused')
      }),
    [],
  )
  return isAppPaused || !isPageVisible
}
