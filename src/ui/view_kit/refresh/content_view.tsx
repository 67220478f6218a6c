import type { ReactNode } from 'react'
import { HasContent } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { EasyRefresh, type RefreshProps } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'

interface Props<T> extends RefreshProps {
  bloc: Pick<RxContentBloc<T>, 'contentProgress' | 'contentEmptyState' | 'load'>
  /** In place of the bloc's bare `load`: `() => bloc.load(showMessage)`. */
  onRefresh?: () => unknown
  /** Draws the content. */
  children: (content: NonNullable<T>) => ReactNode
}

/** Loads the bloc's content, says how that goes, and shows the content under pull to refresh. */
export function ContentView<T>({ bloc, onRefresh = () => bloc.load(), children, ...rest }: Props<T>) {
  useFirstLoad(bloc.contentProgress, onRefresh)
  const state = useSubject(bloc.contentEmptyState)
  return (
    <EasyRefresh state={state} onRefresh={onRefresh} {...rest}>
      {state instanceof HasContent && children(state.value)}
    </EasyRefresh>
  )
}
