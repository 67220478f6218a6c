import { type RefObject, useRef } from 'react'
import type { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'

/**
 * Loads the list again when the user comes back to it and has followed others meanwhile, unless they have scrolled
 * down. It doesn't load right after a follow: an empty list has predictors to follow below it, and the user may want to
 * follow several. Returns the `ref` for the element that scrolls.
 */
export function useRenewOnReturn(
  bloc: Pick<FollowedUsersBloc<never>, 'renew'>,
): RefObject<HTMLDivElement | null> {
  const scroller = useRef<HTMLDivElement>(null)
  useOnReturn(() => {
    if (scroller.current!.scrollTop <= 0) bloc.renew()
  })
  return scroller
}
