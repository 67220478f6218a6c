import { type RefObject, useEffect, useEffectEvent, useRef } from 'react'
import { ILogger } from '#/framework/vq/logger.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PeriodicRefreshBloc } from '#/ui/view/periodic_refresh_bloc.ts'
import { useVisibility } from '#/ui/view/use_visibility.ts'

/** On a folding page a list is at its top until the page is folded. */
function isAtTop(scroller: HTMLElement): boolean {
  const foldWay = Number.parseFloat(getComputedStyle(scroller).getPropertyValue('--fold-way')) || 0
  // With large text the browser rounds.
  return scroller.scrollTop < foldWay + 1
}

/**
 * Loads a list anew by itself, again and again while it is in full sight, or as soon as it is again. What somebody reads
 * further down never changes under his eyes: the list waits until he is back at its top.
 */
export function usePeriodicRefresh(
  scroller: RefObject<HTMLElement | null>,
  intervalSeconds: number,
  refresh: () => unknown,
): void {
  const bloc = useBloc((it) => new PeriodicRefreshBloc(it.getRequired(ILogger), intervalSeconds))
  const isInSight = useRef(false)
  useVisibility(scroller, {
    onVisibleFractionChanged(fraction) {
      isInSight.current = fraction === 1
    },
  })
  const load = useEffectEvent(refresh)
  useEffect(() => {
    bloc.isActive = () => isInSight.current && isAtTop(scroller.current!)
    bloc.onRefresh = () => load()
  }, [bloc, scroller])
}
