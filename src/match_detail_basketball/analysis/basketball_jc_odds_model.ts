/*
 * Turns the reply about the lottery's odds into the model that the widget draws. A market without
 * prices becomes undefined here, so the widget can leave it out without looking into the message.
 */
import type {
  LqJcOdds,
  LqJcOdds_Odds,
  LqJcOdds_OddsValue,
  LqJcOdds_ScoreGapOdds,
} from '#/match_detail_basketball/protos/analysis_pb.ts'

/** The lottery's odds on a match. Bets that aren't offered are undefined. */
export interface BasketballJcOddsModel {
  readonly winLossOdds?: BasketballJcRegularOddsModel
  readonly handicapOdds?: BasketballJcRegularOddsModel
  readonly totalOdds?: BasketballJcRegularOddsModel
  readonly scoreGapOdds?: BasketballJcScoreGapOddsModel
}

export interface BasketballJcRegularOddsModel {
  /**
   * Either price can be missing, but toRegularOdds lets no model through that lacks both.
   */
  readonly first?: LqJcOdds_OddsValue
  readonly live?: LqJcOdds_OddsValue
}

/** The prices for a win by 1 to 5 points, by 6 to 10 points, and so on. */
export interface BasketballJcScoreGapOddsModel {
  /**
   * Six prices from the narrowest margin to the widest. Only the position ties a price to its
   * margin, so the order must match the margin titles in the texts.
   */
  readonly homeOdds: readonly number[]
  readonly awayOdds: readonly number[]
}

export const toBasketballJcOddsModel = (odds: LqJcOdds): BasketballJcOddsModel => ({
  winLossOdds: toRegularOdds(odds.sfOdds),
  handicapOdds: toRegularOdds(odds.rfsfOdds),
  totalOdds: toRegularOdds(odds.goalsOdds),
  scoreGapOdds: odds.scoreOdds?.scoreLive && toScoreGapOdds(odds.scoreOdds.scoreLive),
})

/**
 * A message that has neither an opening nor a live price counts as not offered. Otherwise the
 * message itself serves as the model and isn't copied.
 */
const toRegularOdds = (odds?: LqJcOdds_Odds): BasketballJcRegularOddsModel | undefined =>
  odds?.first || odds?.live ? odds : undefined

const toScoreGapOdds = (it: LqJcOdds_ScoreGapOdds): BasketballJcScoreGapOddsModel => ({
  homeOdds: [it.home15, it.home610, it.home1115, it.home1620, it.home2125, it.home26],
  awayOdds: [it.away15, it.away610, it.away1115, it.away1620, it.away2125, it.away26],
})
