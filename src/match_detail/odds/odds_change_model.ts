import type { Odds } from '#/match_detail/odds/odds_look.ts'

/** One change in the history of odds. All feeds send the newest change first. */
export interface OddsChangeModel extends Odds {
  readonly time: Date
  /** The minute of the match as a text. Undefined or empty before the match. */
  readonly minute?: string
  readonly score?: string
  /** Whether bets were closed at that time. */
  readonly isClosed?: boolean
}

export const timeOfChange = (seconds: bigint): Date => new Date(Number(seconds) * 1000)
