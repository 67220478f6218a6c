import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'
import { type Prices, pricesOf } from '#/match_detail_football/odds/prices.ts'
import type {
  IndexGeneralOdds_OneResponse,
  PenaltyCardOdds_OddItem,
  PenaltyCardOdds_OddValue,
} from '#/match_detail_football/protos/odds_pb.ts'

const wins = ['10', '20', '21', '30', '31', '32', '40', '41', '42', '43'] as const
/** The scores that users can bet on. The first number is that of the winning team. */
export const scoreCells = {
  home: wins.map((score) => `home${score}` as const),
  draw: ['draw00', 'draw11', 'draw22', 'draw33', 'draw44'] as const,
  guest: wins.map((score) => `guest${score}` as const),
}
const scores = [...scoreCells.home, ...scoreCells.guest, ...scoreCells.draw]
const halfFull = [
  ...(['homeHome', 'homeDraw', 'homeGuest'] as const),
  ...(['drawHome', 'drawDraw', 'drawGuest'] as const),
  ...(['guestHome', 'guestDraw', 'guestGuest'] as const),
]
const firstAfterGoal = ['homeFirst', 'homeAfter', 'guestFirst', 'guestAfter', 'noGoal'] as const
const goals = ['goals01', 'goals23', 'goals46', 'goals7up'] as const
const oddEven = ['singleOdds', 'doubleOdds'] as const

export type ScoreOddsModel = Prices<(typeof scores)[number]>
/** The odds on the result at half-time together with the result at the end. */
export type HalfFullOddsModel = Prices<(typeof halfFull)[number]>
/** The odds on which team scores the first goal and which the last. */
export type FirstAfterGoalOddsModel = Prices<(typeof firstAfterGoal)[number]>
export type GoalsOddsModel = Prices<(typeof goals)[number]>
/** The odds on an odd or an even number of goals. */
export type OddEvenOddsModel = Prices<(typeof oddEven)[number]>

/**
 * All odds except those on the winner, handicaps and the total of goals. A market that isn't offered is `undefined`. A
 * market that hasn't loaded has no key.
 */
export interface GeneralOddsModel {
  readonly cornerLetGoalOdds?: readonly LetGoalOverUnderOddsModel[]
  readonly cornerOverUnderOdds?: readonly LetGoalOverUnderOddsModel[]
  readonly penaltyCardOdds?: PenaltyCardOddsModel
  readonly scoreOdds?: ScoreOddsModel
  readonly halfFullOdds?: HalfFullOddsModel
  readonly firstAfterGoalOdds?: FirstAfterGoalOddsModel
  readonly goalsOdds?: GoalsOddsModel
  readonly oddEvenOdds?: OddEvenOddsModel
}

/** The odds on the number of cards: which team gets more, the same with a handicap, and the total. */
export interface PenaltyCardOddsModel {
  readonly firstStandardOdds?: PenaltyCardOddsValueModel
  readonly realStandardOdds?: PenaltyCardOddsValueModel
  readonly firstLetOdds?: PenaltyCardOddsValueModel
  readonly realLetOdds?: PenaltyCardOddsValueModel
  readonly firstOuOdds?: PenaltyCardOddsValueModel
  readonly realOuOdds?: PenaltyCardOddsValueModel
}

export interface PenaltyCardOddsValueModel {
  readonly homeOdd?: number
  readonly drawOdd?: number
  readonly awayOdd?: number
  /** The line. */
  readonly pankou?: number
}

/** Reads the markets of one reply. The odds on corners and cards come in other replies. */
export const toGeneralOddsModel = (odds: IndexGeneralOdds_OneResponse): GeneralOddsModel => ({
  scoreOdds: pricesOf(scores, odds.boDan),
  halfFullOdds: pricesOf(halfFull, odds.banQuan),
  firstAfterGoalOdds: pricesOf(firstAfterGoal, odds.specialGoal),
  goalsOdds: pricesOf(goals, odds.goals),
  oddEvenOdds: pricesOf(oddEven, odds.oddsEven),
})

export const toPenaltyCardOddsModel = (odds: PenaltyCardOdds_OddItem): PenaltyCardOddsModel => ({
  firstStandardOdds: toPenaltyCardOddsValueModel(odds.firstStandardOdds),
  realStandardOdds: toPenaltyCardOddsValueModel(odds.realStandardOdds),
  firstLetOdds: toPenaltyCardOddsValueModel(odds.firstLetOdds),
  realLetOdds: toPenaltyCardOddsValueModel(odds.realLetOdds),
  firstOuOdds: toPenaltyCardOddsValueModel(odds.firstOuOdds),
  realOuOdds: toPenaltyCardOddsValueModel(odds.realOuOdds),
})

const toPenaltyCardOddsValueModel = (
  odds: PenaltyCardOdds_OddValue | undefined,
): PenaltyCardOddsValueModel | undefined =>
  odds && { homeOdd: odds.homeOdd, drawOdd: odds.drawOdd, awayOdd: odds.awayOdd, pankou: odds.pankou }
