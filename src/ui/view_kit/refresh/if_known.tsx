import { type ReactNode, useState } from 'react'
import { mayPass } from '#/core/http/to_result.ts'
import { EmptyFailure, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

interface Props<T> {
  /** Loads what the page is about. */
  bloc: RxContentBloc<T>
  children: ReactNode
}

/**
 * For a page about one thing, such as a person, with a list that doesn't wait for it. If the servers don't know the thing
 * or refuse to show it, that is all there is to see. Otherwise its list would look empty.
 */
export function IfKnown<T>({ bloc, children }: Props<T>) {
  const state = useSubject(bloc.contentEmptyState)
  const [wasUnknown, setWasUnknown] = useState(false)
  const isUnknown =
    state instanceof EmptyLoading ? wasUnknown : state instanceof EmptyFailure && !mayPass(state.error)
  if (isUnknown !== wasUnknown) setWasUnknown(isUnknown)
  if (!isUnknown) return children
  return (
    <ContentView bloc={bloc} isFixed>
      {() => null}
    </ContentView>
  )
}
