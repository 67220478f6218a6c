import { useCallback, useEffect, useRef } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/**
 * Returns a function that shows why a load has failed: `bloc.load(showMessage)`. It shows nothing if the user is on
 * another tab or page by then.
 */
export function useLoadPrompt(): (error: unknown) => void {
  const { showMessage } = usePrompt()
  const isVisible = useIsPageVisible()
  const isVisibleNow = useRef(isVisible)
  useEffect(() => {
    isVisibleNow.current = isVisible
  }, [isVisible])
  return useCallback((error) => void (isVisibleNow.current && showMessage(error)), [showMessage])
}
