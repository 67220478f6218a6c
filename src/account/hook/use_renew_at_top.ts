import { type RefObject, useEffect, useRef } from 'react'
import type { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

/**
 * Loads the list anew for somebody whom the user now follows, once it is in sight. Whoever reads further down is left in
 * peace until he is back at its top. Gives the `ref` of what scrolls.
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
    // Several who are followed at once need one load.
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

/** On a folding page the first row may be in sight although the header has been scrolled away. */
const isAtTop = (list: HTMLElement) =>
  list.lastElementChild!.getBoundingClientRect().top >=
  list.getBoundingClientRect().top + Number.parseFloat(getComputedStyle(list).paddingTop) - 1
