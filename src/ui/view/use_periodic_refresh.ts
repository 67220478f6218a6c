import { type RefObject, useEffect, useEffectEvent, useRef } from 'react'
import { ILogger } from '#/framework/vq/logger.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PeriodicRefreshBloc } from '#/ui/view/periodic_refresh_bloc.ts'
import { useVisibility } from '#/ui/view/use_visibility.ts'
import { isAtTop } from '#/ui/view_kit/refresh/is_at_top.ts'
import type { Source } from '#/ui/view_kit/refresh/use_renewal.ts'

/**
 * Loads a list anew by itself, again and again while it is in full sight, or as soon as it is again. What somebody reads
 * further down never changes under his eyes: the list waits until he is back at its top.
 */
export function usePeriodicRefresh(
  scroller: RefObject<HTMLElement | null>,
  intervalSeconds: number,
  source: Source,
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
    bloc.isActive = () => isInSight.current && !source.isLoading && isAtTop(scroller.current!)
    bloc.lastAnswer = () => source.lastAnswer
    bloc.onRefresh = () => load()
  }, [bloc, scroller, source])
}
