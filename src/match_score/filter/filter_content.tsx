import type { ReactNode } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'

interface Props<T> {
  bloc: Pick<RxContentBloc<T>, 'contentProgress' | 'content' | 'contentEmptyState' | 'load'>
  /** Is also given lists without anything in them. */
  children: (content: T, reload: () => void) => ReactNode
}

/** Loads what a filter offers, and says how that goes until it is there. */
export function FilterContent<T>({ bloc, children }: Props<T>) {
  const { showMessage } = usePrompt()
  const load = () => void bloc.load(showMessage)
  useFirstLoad(bloc.contentProgress, load)
  const state = useSubject(bloc.contentEmptyState)
  const content = useSubject(bloc.content)
  return content === undefined ? <EmptyLayout state={state} onRetry={load} /> : children(content, load)
}
