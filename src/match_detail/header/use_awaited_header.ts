import { useState } from 'react'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { EmptyFailure, EmptyLoading, type EmptyState } from '#/framework/vq/empty_state.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { isNotFound } from '#/framework/vq_http/problem_details.ts'
import type { MatchHeaderFeed } from '#/match_detail/header/match_header_feed.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'

/**
 * What a match page shows in place of its tab until the header has come. Undefined from then on. The feed repeats a
 * failed request by itself, and `retry` sends it at once.
 */
export function useAwaitedHeader(feed: MatchHeaderFeed<unknown>): {
  readonly state: EmptyState | undefined
  readonly retry: () => Promise<void>
} {
  const { unknownMatch } = useTexts(matchPageTexts)
  const failure = useSubject(feed.failure)
  const hasHeader = useSelected(feed.header, (header) => header !== undefined)
  const [isRetrying, setIsRetrying] = useState(false)
  async function retry() {
    setIsRetrying(true)
    await feed.load()
    setIsRetrying(false)
  }
  if (hasHeader) return { state: undefined, retry }
  if (!failure || isRetrying) return { state: new EmptyLoading(), retry }
  const reason = isNotFound(failure.error) ? unknownMatch : FailureExt.explain(failure)
  return { state: new EmptyFailure(reason), retry }
}
