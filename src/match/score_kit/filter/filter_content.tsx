/*
 * Connects a filter's bloc to the screen: it starts the first load, then renders the children with
 * the content or an `EmptyLayout` with the current state.
 */
import type { ReactNode } from 'react'
import { HasContent } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { FilterContentBloc } from '#/match/score_kit/filter/filter_content_bloc.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'

interface Props<T> {
  bloc: FilterContentBloc<T>
  children: (content: NonNullable<T>) => ReactNode
}

/** Loads what a filter offers, and says how that goes until it is there. */
export function FilterContent<T>({ bloc, children }: Props<T>) {
  const { showMessage } = usePrompt()
  // The first load and the retry button share this function, so both report through the same
  // prompt.
  const load = () => bloc.load(showMessage)
  useFirstLoad(bloc.contentProgress, load)
  const state = useSubject(bloc.contentEmptyState)
  return state instanceof HasContent ? children(state.value) : <EmptyLayout state={state} onRetry={load} />
}
