/** One change in the history of odds. Every feed tells the newest first. */
export interface OddsChangeModel {
  readonly home: number
  /** The line, or the price of a draw. */
  readonly middle: number
  readonly away: number
  readonly time: Date
  /** In the match, as it is shown; empty before. */
  readonly minute?: string
  readonly score?: string
  /** Nothing could be bet on then. */
  readonly isClosed?: boolean
}

export const timeOfChange = (seconds: bigint): Date => new Date(Number(seconds) * 1000)
