import type { ReactNode } from 'react'
import { Empty, HasContent } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import type { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import { EasyRefresh, type RefreshProps } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { GeneralEasyRefreshFooter } from '#/ui/view_kit/refresh/general_easy_refresh_footer.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'

interface Props<T> extends RefreshProps {
  bloc: Pick<
    RxPagingBloc<T, unknown>,
    'pagingProgress' | 'pagingView' | 'reload' | 'loadNext' | 'lastAnswer' | 'isLoading'
  >
  /** Loads the things around the list. Runs whenever the whole list is loaded again. */
  onReload?: () => unknown
  /** Runs on a pull instead of loading the list again. Such a list isn't loaded again by itself either. */
  onPull?: () => unknown
  /** Only the items that pass this filter are drawn. See `useUnblocked`. */
  filter?: (item: T) => boolean
  /** Draws the items. There is always at least one. */
  children: (items: readonly T[]) => ReactNode
}

/** Shows a list that its bloc loads page by page. Otherwise it works like `ContentView`. */
export function PagingView<T>({ bloc, onReload, onPull, filter, children, ...rest }: Props<T>) {
  const showMessage = useLoadPrompt()
  const { emptyState, itemList = [], hasNext } = useSubject(bloc.pagingView)
  const { shown, retry } = useRecovery(emptyState, () => bloc.reload(() => {}))
  useFirstLoad(bloc.pagingProgress, () => bloc.reload(showMessage))
  const reload = (onError?: OnLoadError) => {
    onReload?.()
    return retry(() => bloc.reload(onError))
  }
  const items = filter ? itemList.filter(filter) : itemList
  const isAllHidden = shown instanceof HasContent && items.length === 0 && !hasNext
  return (
    <EasyRefresh
      state={isAllHidden ? new Empty() : shown}
      source={bloc}
      onRefresh={(itemList.length > 0 && onPull) || (() => reload(showMessage))}
      onRenew={onPull ? undefined : () => reload()}
      {...rest}
    >
      {itemList.length > 0 && (
        <>
          {items.length > 0 && children(items)}
          <GeneralEasyRefreshFooter
            hasNext={hasNext}
            onLoad={() => bloc.loadNext()}
            updatedAt={bloc.lastAnswer?.time}
          />
        </>
      )}
    </EasyRefresh>
  )
}
