import { type RefObject, useEffect, useRef } from 'react'
import type { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

/**
 * Loads the list again when the user has followed somebody new, as soon as the list is in sight and scrolled to its
 * top. Further down it waits, so that it doesn't change while the user reads. Returns the `ref` for the element that
 * scrolls.
 */
export function useRenewAtTop(
  bloc: Pick<FollowedUsersBloc<never>, 'newlyFollowed' | 'renew'>,
): RefObject<HTMLDivElement | null> {
  const scroller = useRef<HTMLDivElement>(null)
  const isVisible = useIsPageVisible()
  useEffect(() => {
    if (!isVisible) return
    const list = scroller.current!
    let timer: ReturnType<typeof setTimeout> | undefined
    const renewAtTop = () => {
      if (isAtTop(list)) bloc.renew()
    }
    // If several people are followed at once, one load is enough.
    const renewSoon = () => {
      clearTimeout(timer)
      timer = setTimeout(renewAtTop)
    }
    renewSoon()
    const follows = bloc.newlyFollowed.subscribe(renewSoon)
    list.addEventListener('scroll', renewAtTop)
    return () => {
      clearTimeout(timer)
      follows.unsubscribe()
      list.removeEventListener('scroll', renewAtTop)
    }
  }, [bloc, isVisible])
  return scroller
}

/**
 * Measures the first row instead of `scrollTop`: on a folding page the first row may be in sight although the header
 * has been scrolled away.
 */
const isAtTop = (list: HTMLElement) =>
  list.lastElementChild!.getBoundingClientRect().top >=
  list.getBoundingClientRect().top + Number.parseFloat(getComputedStyle(list).paddingTop) - 1
