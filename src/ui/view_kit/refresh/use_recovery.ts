import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { delay } from 'rxjs'
import { ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { mayPass } from '#/core/http/to_result.ts'
import { EmptyFailure, EmptyLoading, type EmptyState } from '#/framework/vq/empty_state.ts'
import { useLaterService } from '#/framework/vq/use_service.ts'
import { useIsResting } from '#/ui/view/use_is_resting.ts'
import { GrowingPauses } from '#/ui/view_kit/refresh/growing_pauses.ts'

/**
 * As long as a failure is all there is to see, loads again by itself: when the user comes back to the page, for another
 * user, and now and then where that may help. Gives what to show: the failure stays until content comes, unless the user
 * asks with `retry`.
 */
export function useRecovery<T>(
  state: EmptyState<T>,
  load: () => unknown,
): { shown: EmptyState<T>; retry: (load: () => unknown) => unknown } {
  const isResting = useIsResting()
  const currentUser = useLaterService(ICurrentUserService)
  const [failure, setFailure] = useState<EmptyFailure>()
  const [pauses] = useState(() => new GrowingPauses())
  const recover = useEffectEvent((failure: EmptyFailure) => {
    setFailure(failure)
    load()
  })
  const wasResting = useRef(isResting)
  useEffect(() => {
    const hasComeBack = wasResting.current && !isResting
    wasResting.current = isResting
    if (state instanceof EmptyLoading) return
    setFailure(undefined)
    if (!(state instanceof EmptyFailure)) pauses.reset()
    if (!(state instanceof EmptyFailure) || isResting) return
    const again = () => recover(state)
    if (hasComeBack) again()
    const stop = mayPass(state.error) ? pauses.run(again) : undefined
    // A bloc that loads for each user itself has begun by then, which ends this effect.
    const users = currentUser && laterUserIds(currentUser).pipe(delay(0)).subscribe(again)
    return () => {
      stop?.()
      users?.unsubscribe()
    }
  }, [state, isResting, pauses, currentUser])

  return {
    shown: failure && state instanceof EmptyLoading ? failure : state,
    retry(load) {
      setFailure(undefined)
      pauses.reset()
      return load()
    },
  }
}
