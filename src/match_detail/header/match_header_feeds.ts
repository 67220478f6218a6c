import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { IMatchHeaderFeeds, MatchHeaderFeed } from '#/match_detail/header/match_header_feed.ts'
import { PolledMatchHeader } from '#/match_detail/header/polled_match_header.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'

/**
 * A feed is kept for this long without a watcher, since nobody watches it while the user goes from one page of the
 * match to the next.
 */
const longestGapMs = 60_000

export class MatchHeaderFeeds implements IMatchHeaderFeeds {
  private readonly services: ObjectContainer
  /** The key is the sport and the match. */
  private readonly feeds = new Map<string, PolledMatchHeader<unknown>>()

  constructor(services: ObjectContainer) {
    this.services = services
  }

  feedOf<Header>(sport: MatchSport<Header>, matchId: number): MatchHeaderFeed<Header> {
    const key = `${sport.matches.sportsType} ${matchId}`
    const known = this.feeds.get(key)
    if (known && known.unwatchedMs <= longestGapMs)
      return known as MatchHeaderFeed<unknown> as MatchHeaderFeed<Header>
    const { languageType } = this.services.getRequired(IAppService)
    const feed = new PolledMatchHeader(
      sport,
      matchId,
      this.services.getRequired(sport.remote),
      () => languageType.value ?? LanguageType.mandarin,
      this.services.getRequired(ILogger),
    )
    this.feeds.set(key, feed as PolledMatchHeader<unknown>)
    return feed
  }
}
