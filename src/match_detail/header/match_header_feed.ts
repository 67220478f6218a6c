import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Failure, Result } from '#/framework/vq/result.ts'
import type { SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'

/** The header of one match, which all that show it share. */
export interface MatchHeaderFeed<Header> {
  /** The latest that could be read. */
  readonly header: ValueSubject<Header>
  /** Why the last request failed, unless it didn't. No server knows the match where `isNotFound` its error. */
  readonly failure: SeededSubject<Failure | undefined>
  /** Asks at once, whatever the match's status. */
  load(): Promise<Result<Header>>
  /** Keeps the header fresh for somebody who sees it, until the returned function is called. */
  watch(): () => void
}

export interface IMatchHeaderFeeds {
  /** The same for everybody who asks while one of them watches. */
  feedOf<Header>(sport: MatchSport<Header>, matchId: number): MatchHeaderFeed<Header>
}
export const IMatchHeaderFeeds = serviceKey<IMatchHeaderFeeds>('match_detail.IMatchHeaderFeeds')
