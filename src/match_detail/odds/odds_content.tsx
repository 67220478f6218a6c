import type { ComponentProps } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

type Props<T> = Pick<ComponentProps<typeof ContentView<T>>, 'bloc' | 'isEmpty' | 'children'>

/** Loaded odds inside the odds tab. They don't scroll by themselves: the whole tab scrolls and is pulled. */
export function OddsContent<T>(props: Props<T>) {
  const { maDeLoading, maDeNodata } = useTexts(matchPageTexts)
  return (
    <ContentView isFixed isRenewed loading={maDeLoading} empty={maDeNodata} layoutHeight={120} {...props} />
  )
}
