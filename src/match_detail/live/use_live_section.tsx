import { useState } from 'react'
import { EmptyFailure, HasContent } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { LiveRequest } from '#/match_detail/live/live_request.ts'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'

/**
 * A section of a tab, filled by `request`. If the request fails before anything has come, the section says so, and a
 * tap sends it again. `height` is that of the content in pixels, so that a late answer moves nothing below it.
 */
export function useLiveSection<T>(
  request: LiveRequest<T>,
  section: MatchSection,
  height = 120,
): MatchSection {
  const state = useSubject(request.state)
  const [hasFailed, setHasFailed] = useState(false)
  if (state instanceof EmptyFailure && !hasFailed) setHasFailed(true)
  if (state instanceof HasContent) return section
  const body = <EmptyLayout state={state} layoutHeight={height} onRetry={() => request.renew()} />
  return { ...section, hasData: hasFailed, body, isAwaited: !hasFailed }
}
