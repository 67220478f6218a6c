import { type RefObject, useRef } from 'react'
import type { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import { useOnReturn } from '#/ui/view/use_on_return.ts'

/**
 * Whoever comes back to the top of the list finds those whom he has followed meanwhile. Until then those who are offered
 * below an empty list stay: he may want to follow several. Gives the `ref` of what scrolls.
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
