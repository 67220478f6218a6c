import { useEffect, useMemo } from 'react'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { IMatchHeaderFeeds, type MatchHeaderFeed } from '#/match_detail/header/match_header_feed.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'
import { pulls } from '#/ui/view_kit/refresh/pulls.ts'

/** The header of a match. It is kept fresh while the page of this view is visible. A pull on the page renews it too. */
export function useMatchHeader<Header>(sport: MatchSport<Header>, matchId: number): MatchHeaderFeed<Header> {
  const feeds = useService(IMatchHeaderFeeds)
  const feed = useMemo(() => feeds.feedOf(sport, matchId), [feeds, sport, matchId])
  const isPageVisible = useIsPageVisible()
  useEffect(() => (isPageVisible ? feed.watch() : undefined), [feed, isPageVisible])
  useListen(pulls, () => {
    if (isPageVisible) void feed.load()
  })
  return feed
}
