import { markOdds, type OddsModel, toOddsModel } from '#/match_detail/live/live_odds.ts'
import {
  type VqLqAirliveOdds,
  VqOddsKind,
  type VqQtOddsProto,
} from '#/match_detail_basketball/protos/live_pb.ts'

/** A bookmaker's odds on one market: the opening ones or the present ones. */
export interface BasketballMatchNowOddsModel {
  /** The line stands between the two prices. */
  readonly odds: OddsModel
  readonly type: BasketballMatchNowOddsType
  readonly isClosed: boolean
  readonly isInitial: boolean
}

export type BasketballMatchNowOddsType = 'handicap' | 'odds1X2' | 'overUnder' | 'corner'

const types: Readonly<Record<VqOddsKind, BasketballMatchNowOddsType>> = {
  [VqOddsKind.HANDICAP]: 'handicap',
  [VqOddsKind.ODDS_1X2]: 'odds1X2',
  [VqOddsKind.OVER_UNDER]: 'overUnder',
  [VqOddsKind.CORNER_KICK]: 'corner',
}

export const toBasketballMatchNowOddsModel = (told: VqQtOddsProto): BasketballMatchNowOddsModel => ({
  odds: toOddsModel({ home: told.homeOdds, draw: told.drawOdds, away: told.awayOdds }),
  type: types[told.kind],
  isClosed: told.isClosed,
  isInitial: told.isInitial,
})

/** The odds of a reply. Present odds that have changed since `before` are marked. */
export const combineOdds = (
  told: VqLqAirliveOdds | undefined,
  before: readonly BasketballMatchNowOddsModel[] = [],
): readonly BasketballMatchNowOddsModel[] =>
  (told?.oddsList ?? []).map(toBasketballMatchNowOddsModel).map((now) => {
    if (now.isInitial) return now
    const last = before.find(({ type, isInitial }) => type === now.type && !isInitial)
    return { ...now, odds: markOdds(now.odds, last?.odds) }
  })
