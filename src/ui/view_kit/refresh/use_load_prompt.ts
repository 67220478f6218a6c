import { useCallback, useEffect, useRef } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/** Tells why a load failed, unless whoever began it is on another tab or page by then: `bloc.load(showMessage)`. */
export function useLoadPrompt(): (error: unknown) => void {
  const { showMessage } = usePrompt()
  const isVisible = useIsPageVisible()
  const isVisibleNow = useRef(isVisible)
  useEffect(() => {
    isVisibleNow.current = isVisible
  }, [isVisible])
  return useCallback((error) => void (isVisibleNow.current && showMessage(error)), [showMessage])
}
