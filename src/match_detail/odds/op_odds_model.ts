import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'

/** What a bookmaker offers on the winner. */
export interface OpOddsModel extends BookmakerOdds {
  readonly companyName: string
  readonly companyId: number
  /** Its history is asked for by this. */
  readonly oddsId: number
  readonly isMain: boolean
  readonly isExchange: boolean
}

export interface OpOddsDetailModel extends OddsChangeModel {
  /** The share of all bets that is paid out. */
  readonly returnRate: number
  /** Over 1, the price is better than others think right. */
  readonly kellyHome: number
  readonly kellyDraw: number
  readonly kellyAway: number
}
