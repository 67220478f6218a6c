import { EmptyLoading } from '#/framework/vq/empty_state.ts'
import type { MatchHeaderFeed } from '#/match_detail/header/match_header_feed.ts'
import { useAwaitedHeader } from '#/match_detail/header/use_awaited_header.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'

/** What the page shows until it is known which tab opens. */
export function MatchWaiting({ feed }: { feed: MatchHeaderFeed<unknown> }) {
  const { state = new EmptyLoading(), retry } = useAwaitedHeader(feed)
  return <EmptyLayout state={state} onRetry={retry} />
}
