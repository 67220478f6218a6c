/*
 * Shows whether the feed is filtered and opens the filter below the button. A click loads the
 * filter menu first if it isn't there, because the popup can't be drawn without it. The bloc
 * already starts that load when it is created, so the wait concerns a click before the reply or
 * after a failure.
 */
import { type MouseEvent, useEffect, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { Success } from '#/framework/vq/result.ts'
import { useOneAtATime } from '#/framework/vq/use_one_at_a_time.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { type ArticleCategoryBloc, isNarrowed } from '#/prospect/feed/article_category_bloc.ts'
import { ArticleFilterWidget } from '#/prospect/feed/article_filter_widget.tsx'
import { optionFilterTexts } from '#/prospect/intl/option_filter_texts.ts'
import { FilterIconButton } from '#/ui/view/option_filter/filter_icon_button.tsx'
import { showAsDropDown } from '#/ui/view_kit/popup/show_as_drop_down.tsx'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'

/** Opens the filter of a feed. The button has a tick while the filter leaves articles out. */
export function FeedFilterButton({ bloc }: { bloc: ArticleCategoryBloc }) {
  const texts = useTexts(optionFilterTexts)
  const showMessage = useLoadPrompt()
  const choice = useSubject(bloc.choice)
  const isVisible = useIsPageVisible()
  // `open` goes on after an await with the values of the render in which it was clicked. The ref
  // gives it the present state instead.
  const isHere = useRef(isVisible)
  useEffect(() => {
    isHere.current = isVisible
    // Also runs when the button is unmounted, so a load that ends later finds `false`.
    return () => {
      isHere.current = false
    }
  }, [isVisible])

  // `currentTarget` is taken out before the first await, because the browser clears it on the
  // event once the event has been handled.
  const open = useOneAtATime(async ({ currentTarget }: MouseEvent<HTMLElement>) => {
    if (!bloc.filterMenu.content.value) {
      const result = await bloc.filterMenu.load(showMessage)
      // After a failure there is no menu to draw. If the user has left the page during the load,
      // the popup would open over another one.
      if (!(result instanceof Success) || !isHere.current) return
    }
    await showAsDropDown(currentTarget, (close) => <ArticleFilterWidget bloc={bloc} close={close} />)
  })
  return (
    <FilterIconButton label={texts.prArticleFilterButton} isNarrowed={isNarrowed(choice)} onClick={open} />
  )
}
