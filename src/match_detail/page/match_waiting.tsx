import { useState } from 'react'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { EmptyFailure, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { isNotFound } from '#/framework/vq_http/problem_details.ts'
import type { MatchHeaderFeed } from '#/match_detail/header/match_header_feed.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'

/**
 * What the page shows in place of the tabs while the match is loading or has failed to load. The feed repeats the
 * request by itself.
 */
export function MatchWaiting({ feed }: { feed: MatchHeaderFeed<unknown> }) {
  const { unknownMatch } = useTexts(matchPageTexts)
  const failure = useSubject(feed.failure)
  const [isRetrying, setIsRetrying] = useState(false)
  async function retry() {
    setIsRetrying(true)
    await feed.load()
    setIsRetrying(false)
  }
  if (!failure || isRetrying || feed.header.hasValue) return <EmptyLayout state={new EmptyLoading()} />
  const reason = isNotFound(failure.error) ? unknownMatch : FailureExt.explain(failure)
  return <EmptyLayout state={new EmptyFailure(reason)} onRetry={retry} />
}
