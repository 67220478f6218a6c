import { type Prices, pricesOf } from '#/match_detail_football/odds/prices.ts'
import type { VqJcOdds, VqJcOdds_VqOddsValue } from '#/match_detail_football/protos/analysis_pb.ts'

/** The lottery's odds on a match. Kinds of bets that aren't offered are undefined. */
export interface FootballJcOddsModel {
  /** The odds on the winner: `spfOdds` without a handicap, `rfOdds` with one. */
  readonly spfOdds?: FootballJcSpfOddsModel
  readonly rfOdds?: FootballJcSpfOddsModel
  readonly zjqOdds?: FootballJcZjqOddsModel
  readonly bfOdds?: FootballJcBfOddsModel
  readonly bqcOdds?: FootballJcBqcOddsModel
}

export interface FootballJcSpfOddsModel {
  /** The number of goals that the home team is given. */
  readonly rf?: number
  readonly first: FootballOddsModel
  readonly live?: FootballOddsModel
}

export interface FootballOddsModel {
  readonly win: number
  readonly draw: number
  readonly lose: number
}

const goals = ['g0', 'g1', 'g2', 'g3', 'g4', 'g5', 'g6', 'g7'] as const
const halfFull = ['hfww', 'hfwd', 'hfwl', 'hfdw', 'hfdd', 'hfdl', 'hflw', 'hfld', 'hfll'] as const
const homeWins = [
  ...(['score10', 'score20', 'score21', 'score30', 'score31', 'score32', 'score40'] as const),
  ...(['score41', 'score42', 'score50', 'score51', 'score52', 'scoreWin'] as const),
]
const draws = ['score00', 'score11', 'score22', 'score33', 'scoreDraw'] as const
const awayWins = [
  ...(['score01', 'score02', 'score12', 'score03', 'score13', 'score23', 'score04'] as const),
  ...(['score14', 'score24', 'score05', 'score15', 'score25', 'scoreLose'] as const),
]
/** The scores that users can bet on, in three groups. The last cell of each group stands for all other such scores. */
export const scoreGroups = { homeWins, draws, awayWins }
const scores = [...homeWins, ...draws, ...awayWins]

/** The odds on the number of goals. The last cell stands for 7 and more. */
export type FootballJcZjqOddsModel = Prices<(typeof goals)[number]>
/** The odds on the exact score. */
export type FootballJcBfOddsModel = Prices<(typeof scores)[number]>
/** The odds on the results at half-time and at the end. In the names, w is a win, d a draw and l a loss. */
export type FootballJcBqcOddsModel = Prices<(typeof halfFull)[number]>

export const toFootballJcOddsModel = (odds: VqJcOdds): FootballJcOddsModel => ({
  spfOdds: odds.wlOdds && toSpfOdds(odds.wlOdds),
  rfOdds: odds.sfOdds && { rf: odds.sfOdds.rf, ...toSpfOdds(odds.sfOdds) },
  zjqOdds: pricesOf(goals, odds.goalOdds?.live),
  bfOdds: pricesOf(scores, odds.scoreOdds?.live),
  bqcOdds: pricesOf(halfFull, odds.hfOdds?.live),
})

interface OpeningAndLatest {
  readonly first?: VqJcOdds_VqOddsValue
  readonly live?: VqJcOdds_VqOddsValue
}

const toSpfOdds = ({ first, live }: OpeningAndLatest): FootballJcSpfOddsModel => ({
  first: toFootballOddsModel(first),
  live: live && toFootballOddsModel(live),
})

const toFootballOddsModel = (odds?: VqJcOdds_VqOddsValue): FootballOddsModel => ({
  win: odds?.win ?? 0,
  draw: odds?.draw ?? 0,
  lose: odds?.lose ?? 0,
})
