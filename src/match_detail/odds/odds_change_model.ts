import type { Odds } from '#/match_detail/odds/odds_look.ts'

/** One change in the history of odds. Every feed tells the newest first. */
export interface OddsChangeModel extends Odds {
  readonly time: Date
  /** In the match, as it is shown; empty before. */
  readonly minute?: string
  readonly score?: string
  /** Nothing could be bet on then. */
  readonly isClosed?: boolean
}

export const timeOfChange = (seconds: bigint): Date => new Date(Number(seconds) * 1000)
