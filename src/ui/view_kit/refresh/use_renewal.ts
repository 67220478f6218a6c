import { type RefObject, useEffect, useEffectEvent } from 'react'
import { GrowingPauses } from '#/framework/vq/growing_pauses.ts'
import type { Moment } from '#/framework/vq/moment.ts'
import { isAtTop } from '#/ui/view_kit/refresh/is_at_top.ts'
import { whileScrolling } from '#/ui/view_kit/refresh/while_scrolling.ts'
import { useIsResting } from '#/ui/view_kit/visibility/use_is_resting.ts'

const oldAfterSeconds = 30 * 60

/** Where the content of a list comes from. */
export interface Source {
  /** When the whole list was last loaded successfully. */
  readonly lastAnswer?: Moment | undefined
  readonly isLoading?: boolean
}

/**
 * Loads an old list again when it comes back into sight. While the user reads further down it waits until they are back
 * at the top, so that the rows don't change before their eyes. A failed load is repeated. A list that stays in sight
 * isn't loaded again, however old it is. Without a `scroller` it never waits: that is for tables, whose rows keep their
 * heights.
 */
export function useRenewal(
  scroller: RefObject<HTMLElement | null> | undefined,
  source: Source | undefined,
  load: (() => unknown) | undefined,
): void {
  const isResting = useIsResting()
  const isOld = useEffectEvent(() => (source?.lastAnswer?.ageSeconds ?? 0) > oldAfterSeconds)
  const loadAtTop = useEffectEvent(() => {
    if (!source?.isLoading && (!scroller || isAtTop(scroller.current!))) load?.()
  })
  useEffect(() => {
    if (isResting || !isOld()) return
    const renew = () => (isOld() ? loadAtTop() : stop())
    const stopTrying = new GrowingPauses().run(renew)
    const stopWatching = scroller && whileScrolling(scroller.current!, renew)
    const stop = () => {
      stopTrying()
      stopWatching?.()
    }
    renew()
    return stop
  }, [isResting, scroller])
}
