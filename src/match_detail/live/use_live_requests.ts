import { useEffect } from 'react'
import type { EmptyState } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import type { LiveRequests } from '#/match_detail/live/live_requests.ts'

/**
 * Repeats the requests while the page of this view is visible. Gives what the view shows until something has loaded.
 */
export function useLiveRequests(live: LiveRequests): EmptyState {
  const isPageVisible = useIsPageVisible()
  useEffect(() => (isPageVisible ? live.watch() : undefined), [live, isPageVisible])
  return useSubject(live.state)
}
