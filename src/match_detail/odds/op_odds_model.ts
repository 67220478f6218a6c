import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'

/** The odds of one bookmaker on the winner. */
export interface OpOddsModel extends BookmakerOdds {
  readonly companyName: string
  readonly companyId: number
  /** The number by which the history is asked for. */
  readonly oddsId: number
  readonly isMain: boolean
  readonly isExchange: boolean
}

export interface OpOddsDetailModel extends OddsChangeModel {
  /** The share of all stakes that the bookmaker pays out. */
  readonly returnRate: number
  /** Above 1, the price is higher than the other bookmakers' prices suggest. */
  readonly kellyHome: number
  readonly kellyDraw: number
  readonly kellyAway: number
}
