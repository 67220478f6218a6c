import type { ReactNode } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import { EasyRefresh, type RefreshProps } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { GeneralEasyRefreshFooter } from '#/ui/view_kit/refresh/general_easy_refresh_footer.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'

interface Props<T> extends RefreshProps {
  bloc: Pick<RxPagingBloc<T, unknown>, 'pagingProgress' | 'pagingView' | 'reload' | 'loadNext'>
  /** In place of the bloc's bare `reload`: `() => bloc.reload(showMessage)`. */
  onRefresh?: () => unknown
  onLoad?: () => unknown
  /** Draws the items, of which there is at least one. */
  children: (items: readonly T[]) => ReactNode
}

/** Loads the bloc's list page by page, says how that goes, and shows the list under pull to refresh. */
export function PagingView<T>({
  bloc,
  onRefresh = () => bloc.reload(),
  onLoad = () => bloc.loadNext(),
  children,
  ...rest
}: Props<T>) {
  useFirstLoad(bloc.pagingProgress, onRefresh)
  const { emptyState, itemList = [], hasNext } = useSubject(bloc.pagingView)
  return (
    <EasyRefresh state={emptyState} onRefresh={onRefresh} {...rest}>
      {itemList.length > 0 && (
        <>
          {children(itemList)}
          <GeneralEasyRefreshFooter hasNext={hasNext} onLoad={onLoad} />
        </>
      )}
    </EasyRefresh>
  )
}
