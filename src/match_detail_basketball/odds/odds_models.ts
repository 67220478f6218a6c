/*
 * Turns the Protobuf messages about basketball odds into the models that the odds views work with.
 * The functions are pure and keep the order of the lists they get. Handicap and over/under odds
 * keep their middle value, which is the line, while odds on the winner have it set to 0. Missing
 * sets of prices become zeros, so the views needn't deal with undefined prices.
 */
import type {
  LetGoalOverUnderOddsItemModel,
  LetGoalOverUnderOddsModel,
} from '#/match_detail/odds/let_goal_over_under_odds_model.ts'
import { type OddsChangeModel, timeOfChange } from '#/match_detail/odds/odds_change_model.ts'
import type { OpOddsDetailModel, OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'
import type { VqLqSbDetailDataDetail } from '#/match_detail_basketball/protos/odds_detail_pb.ts'
import {
  type VqEuroAllOddsDetail,
  VqEuroAllOddsDetail_VqCompanyKind,
  type VqEuroOddsDetail_VqOddsDetail,
  type VqMultiHandicap_VqCompanyOdds,
  type VqMultiHandicap_VqCompanyOddsDetail,
  type VqMultiOddsDetail_VqOddsDetail,
  type VqOddsValues,
} from '#/match_detail_basketball/protos/odds_pb.ts'

const { Exchange, Primary } = VqEuroAllOddsDetail_VqCompanyKind

/**
 * The message for a set of prices can be absent as a whole, which gives three zeros. After this,
 * an absent set can't be told from one whose prices are 0. The servers' drawOdds becomes the
 * middle value, which for a handicap is the line, such as -5.5.
 */
const pricesOf = (odds: VqOddsValues | undefined) => ({
  home: odds?.homeOdds ?? 0,
  middle: odds?.drawOdds ?? 0,
  away: odds?.awayOdds ?? 0,
})

/** Reads the lines of a bookmaker. The name is Chinese in every language. */
export const toLetGoalOverUnderOddsModel = ({
  companyId,
  nameCn,
  details,
}: VqMultiHandicap_VqCompanyOdds): LetGoalOverUnderOddsModel => ({
  companyId,
  companyName: nameCn,
  details: details.map(toLetGoalOverUnderOddsItemModel),
})

function toLetGoalOverUnderOddsItemModel({
  oddsId,
  num,
  firstOdds,
  realOdds,
}: VqMultiHandicap_VqCompanyOddsDetail): LetGoalOverUnderOddsItemModel {
  // The first set holds the opening prices and realOdds the latest. Either may be missing without
  // affecting the other.
  const [first, latest] = [pricesOf(firstOdds), pricesOf(realOdds)]
  return {
    oddsId,
    num,
    firstHomeOdds: first.home,
    firstDrawOdds: first.middle,
    firstAwayOdds: first.away,
    homeOdds: latest.home,
    drawOdds: latest.middle,
    awayOdds: latest.away,
  }
}

/** Reads a change from the history of one line. */
export const toOddsDetailModel = ({ odds, modifyTime }: VqMultiOddsDetail_VqOddsDetail): OddsChangeModel => ({
  ...pricesOf(odds),
  time: timeOfChange(modifyTime),
})

/** Reads a bookmaker's odds on the winner. Basketball has no draws, so the price of a draw is 0. */
export const toOpOddsModel = (odds: VqEuroAllOddsDetail): OpOddsModel => ({
  companyName: odds.name,
  companyId: odds.companyId,
  oddsId: odds.oddsId,
  firstHomeOdds: odds.homeWinFirst,
  firstDrawOdds: 0,
  firstAwayOdds: odds.awayWinFirst,
  homeOdds: odds.homeWin,
  drawOdds: 0,
  awayOdds: odds.awayWin,
  isMain: odds.companyKind === Primary,
  isExchange: odds.companyKind === Exchange,
})

/**
 * Reads a change from the history of the odds on the winner, with the Kelly indexes that belong to
 * it.
 */
export function toOpOddsDetailModel(change: VqEuroOddsDetail_VqOddsDetail): OpOddsDetailModel {
  // The Kelly indexes come in the same message type as prices, so the same reader serves them, and
  // they too are 0 when absent.
  const kelly = pricesOf(change.kellyIndex)
  // The middle must come after the spread to win over the value from pricesOf. With a drawOdds of
  // 9, the spread sets middle to 9 and the next property sets it to 0.
  return {
    ...pricesOf(change.odds),
    middle: 0,
    time: timeOfChange(change.modifyTime),
    returnRate: change.returnRates,
    kellyHome: kelly.home,
    kellyDraw: 0,
    kellyAway: kelly.away,
  }
}

/** Reads a change from the history of a bookmaker. */
export const toOddsDetailsItemModel = (change: VqLqSbDetailDataDetail): OddsChangeModel => ({
  home: change.homeOdds,
  middle: change.drawOdds,
  away: change.awayOdds,
  time: timeOfChange(change.matchTime),
  minute: change.happenTime,
  score: change.score,
  isClosed: change.isClosed,
})
