import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  VqSbPreviousOdds_VqKind as Kind,
  type VqAnalysisRefreshPageSchema,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { crownId } from '../analysis/analysed_sport.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { LotteryGame } from '../season/lottery.ts'
import { footballLotteryOdds } from './lottery_odds.ts'
import { openingAndLatest } from './odds_format.ts'
import { probabilitySummary } from './probability.ts'

/** The markets in the order of the feed, which differs from the order in the app's tab. */
const crownMarkets = [
  [Kind.OU, 'total'],
  [Kind.EURO, 'result'],
  [Kind.ASIAN, 'handicap'],
] as const

/** The part of a match's analysis that changes until the match begins. */
export function refreshPage(
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqAnalysisRefreshPageSchema> {
  const eve = football.eveOf(fixture, now)
  const isInLottery = football.lottery.numberOf(fixture, LotteryGame.sports) !== undefined
  return {
    scheduleId: fixture.id,
    sbOdds: {
      sbOdds: crownMarkets.map(([kind, market]) => ({
        kind,
        odds: openingAndLatest(fixture, crownId, market, eve),
      })),
    },
    jcOdds: isInLottery ? footballLotteryOdds(fixture, eve) : undefined,
    probabilityDatas: probabilitySummary(football, fixture, now, lang),
  }
}
