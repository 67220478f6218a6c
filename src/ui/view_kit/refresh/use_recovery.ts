import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { delay } from 'rxjs'
import { ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { LoginEndedException } from '#/core/http/http_errors.ts'
import { mayPass } from '#/core/http/to_result.ts'
import { EmptyFailure, EmptyLoading, type EmptyState } from '#/framework/vq/empty_state.ts'
import { GrowingPauses } from '#/framework/vq/growing_pauses.ts'
import { useLaterService } from '#/framework/vq/use_service.ts'
import { useIsResting } from '#/ui/view_kit/visibility/use_is_resting.ts'

const loading = new EmptyLoading()

/** Such a load begins again at once, for a guest. */
const hasLoginEnded = (state: EmptyState) =>
  state instanceof EmptyFailure && state.error instanceof LoginEndedException

/**
 * Repeats a failed load by itself, as long as the failure is all there is to see. It does so when the user comes back
 * to the page, when another user logs in, and after growing pauses if the failure may pass. `shown` is the state to
 * show: during such a load it stays the failure. If the user asks for a load with `retry`, it is the loading state.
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
    if (hasComeBack || hasLoginEnded(state)) again()
    const stop = mayPass(state.error) ? pauses.run(again) : undefined
    // Some blocs load for each new user by themselves. The delay lets them begin first, and that ends this effect.
    const users = currentUser && laterUserIds(currentUser).pipe(delay(0)).subscribe(again)
    return () => {
      stop?.()
      users?.unsubscribe()
    }
  }, [state, isResting, pauses, currentUser])

  const shown = failure && state instanceof EmptyLoading ? failure : state
  return {
    shown: hasLoginEnded(shown) ? loading : shown,
    retry(load) {
      setFailure(undefined)
      pauses.reset()
      return load()
    },
  }
}
