import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'

/** The lines of one bookmaker, on a handicap or on a total. */
export interface LetGoalOverUnderOddsModel {
  readonly companyId: number
  readonly companyName: string
  /** The bookmaker's lines, the main one first. */
  readonly details: readonly LetGoalOverUnderOddsItemModel[]
}

export interface LetGoalOverUnderOddsItemModel extends BookmakerOdds {
  /** The number by which the history of the line is asked for. */
  readonly oddsId: number
  /** Tells the lines of one bookmaker apart. */
  readonly num: number
}
