import { useEffect, useState } from 'react'
import { useBackHandler, useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { display } from '#/platform/display.ts'

/**
 * Whether the page shows nothing but its video. This belongs to the page, not to a player. So the page is upright again
 * and has its bars when the last player is gone or another page covers it.
 */
export function useFullScreen(hasVideo: boolean): [boolean, (isFullScreen: boolean) => void] {
  const [isChosen, setIsChosen] = useState(false)
  const isPossible = useIsPageVisible() && hasVideo
  if (isChosen && !isPossible) setIsChosen(false)
  const isFullScreen = isChosen && isPossible

  useBackHandler(isFullScreen, () => setIsChosen(false))
  useEffect(() => {
    if (!isFullScreen) return
    // If the phone refuses the full screen, the video still covers the page.
    const ignoreRefusal = () => {}
    display.setFullScreen(true).catch(ignoreRefusal)
    const stop = display.onFullScreenLeft(() => setIsChosen(false))
    return () => {
      stop()
      display.setFullScreen(false).catch(ignoreRefusal)
    }
  }, [isFullScreen])
  return [isFullScreen, setIsChosen]
}
