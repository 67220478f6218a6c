import { useEffect, useState } from 'react'
import { useBackHandler, useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { display } from '#/platform/display.ts'

/**
 * Whether the page shows nothing but its video. That is the page's own matter, not a player's: when the last player has
 * gone, or another page lies above, the page is upright and has its bars again.
 */
export function useFullScreen(hasVideo: boolean): [boolean, (isFullScreen: boolean) => void] {
  const [isChosen, setIsChosen] = useState(false)
  const isPossible = useIsPageVisible() && hasVideo
  if (isChosen && !isPossible) setIsChosen(false)
  const isFullScreen = isChosen && isPossible

  useBackHandler(isFullScreen, () => setIsChosen(false))
  useEffect(() => {
    if (!isFullScreen) return
    // Where it is refused, the video still covers the page.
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
