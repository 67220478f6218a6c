import { type RefObject, useEffect, useEffectEvent, useRef } from 'react'
import { ILogger } from '#/framework/vq/logger.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { isAtTop } from '#/ui/view_kit/refresh/is_at_top.ts'
import { PeriodicRefreshBloc } from '#/ui/view_kit/refresh/periodic_refresh_bloc.ts'
import type { Source } from '#/ui/view_kit/refresh/use_renewal.ts'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'

/**
 * Loads a list again at regular intervals while it is completely in sight. If it is time while the list is covered, it
 * loads as soon as the list is back. While the user reads further down it waits, so that the rows don't change before
 * their eyes.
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
