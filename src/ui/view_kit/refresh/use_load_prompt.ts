import { useCallback, useEffect, useRef } from 'react'
import { currentTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { isNotFound } from '#/framework/vq_http/problem_details.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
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
  return useCallback(
    (thrown) => {
      const { error, message } = Failure.from(thrown)
      if (!isVisibleNow.current) return
      showMessage(!message && isNotFound(error) ? currentTexts(widgetTexts).notFound : thrown)
    },
    [showMessage],
  )
}
