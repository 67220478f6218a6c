import type { ReactNode } from 'react'
import { Empty, HasContent } from '#/framework/vq/empty_state.ts'
import type { Progress } from '#/framework/vq/progress.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import type { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { EasyRefresh, type RefreshProps } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import { type Source, useRenewal } from '#/ui/view_kit/refresh/use_renewal.ts'

/** An `RxContentBloc`, or another bloc that derives its content from what it loads. */
interface ContentSource<T> extends Source, Pick<RxContentBloc<T>, 'content' | 'contentEmptyState'> {
  readonly contentProgress: ValueSubject<Progress<unknown> | undefined>
  load(onError: OnLoadError): unknown
}

interface Props<T> extends RefreshProps {
  bloc: ContentSource<T>
  /** Whether nothing of the content can be shown, for example because a filter hides everything. */
  isEmpty?: boolean
  /** If the content is a list, only the items that pass this filter are drawn. See `useUnblocked`. */
  filter?: (item: T extends readonly (infer I)[] ? I : never) => boolean
  /**
   * Switches off pull to refresh. An empty list is then drawn too, unless `isEmpty` is set, because a page with choices
   * has to keep its buttons.
   */
  isFixed?: boolean
  /** Loads old content again by itself when it comes back into sight. */
  isRenewed?: boolean
  /** Draws the content. */
  children: (content: T, reload: () => void) => ReactNode
}

/**
 * Loads the content of the bloc and shows it with pull to refresh. While there is none, it shows whether the content is
 * loading, has failed or is empty. If it can't be loaded again, the old content stays and a message reports the
 * failure.
 */
export function ContentView<T>({ bloc, isEmpty, filter, isFixed, isRenewed, children, ...rest }: Props<T>) {
  const showMessage = useLoadPrompt()
  const { shown: loaded, retry } = useRecovery(useSubject(bloc.contentEmptyState), () => bloc.load(() => {}))
  const load = () => retry(() => bloc.load(showMessage))
  useFirstLoad(bloc.contentProgress, load)
  const content = useSubject(bloc.content)
  const keep = (value: T) => (filter && Array.isArray(value) ? (value.filter(filter) as T) : value)
  const isAllHidden = isEmpty || (filter && Array.isArray(content) && !content.some(filter))
  const state = isAllHidden && loaded instanceof HasContent ? new Empty() : loaded
  const renew = isRenewed ? () => bloc.load(() => {}) : undefined
  useRenewal(undefined, isFixed && isRenewed ? bloc : undefined, renew)
  const draw = (shown: T) => children(keep(shown), () => void load())

  if (isFixed) {
    const isShown = content !== undefined && !isAllHidden
    return isShown ? draw(content) : <EmptyLayout state={state} onRetry={load} {...rest} />
  }
  return (
    <EasyRefresh state={state} source={bloc} onRefresh={load} onRenew={renew} {...rest}>
      {state instanceof HasContent && draw(state.value)}
    </EasyRefresh>
  )
}
