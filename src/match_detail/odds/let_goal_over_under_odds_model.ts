import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'

/** What a bookmaker offers with a handicap, or on a total. */
export interface LetGoalOverUnderOddsModel {
  readonly companyId: number
  readonly companyName: string
  /** One for each line, the main one first. */
  readonly details: readonly LetGoalOverUnderOddsItemModel[]
}

export interface LetGoalOverUnderOddsItemModel extends BookmakerOdds {
  /** Its history is asked for by this. */
  readonly oddsId: number
  /** Names a further line of the same bookmaker. */
  readonly num: number
}
