import type { Moment } from '#/framework/vq/moment.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Failure, Result } from '#/framework/vq/result.ts'
import type { SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'

/** The header of one match. All views that show the match share it. */
export interface MatchHeaderFeed<Header> {
  /** The latest header. */
  readonly header: ValueSubject<Header>
  /** When the latest header was requested. */
  readonly headerTime: Moment | undefined
  /**
   * Why the last request failed; undefined if it succeeded. If `isNotFound` accepts its error, the servers don't know
   * the match.
   */
  readonly failure: SeededSubject<Failure | undefined>
  /** Asks for the header at once, whatever the status of the match. */
  load(): Promise<Result<Header>>
  /** Keeps the header fresh for a visible view, until the returned function is called. */
  watch(): () => void
}

export interface IMatchHeaderFeeds {
  /** Gives the same feed to all views, as long as one of them watches it. */
  feedOf<Header>(sport: MatchSport<Header>, matchId: number): MatchHeaderFeed<Header>
}
export const IMatchHeaderFeeds = serviceKey<IMatchHeaderFeeds>('match_detail.IMatchHeaderFeeds')
