import { useEffect, useState } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

/**
 * Whether nobody can see this view, because another page or tab covers it or the app is in the background. For things
 * that run by themselves, such as a video.
 */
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
