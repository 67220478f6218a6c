/*
 * Puts a bookmaker's opening prices and its prices at a given moment side by side in one message.
 * Both come from the same function, called with two different times.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type { VqOddsCommonFormatSchema } from '#/match_detail_football/protos/match_probability_pb.ts'
import { openingOf } from '../analysis/analysed_sport.ts'
import type { Fixture } from '../season/calendar.ts'
import { footballOddsBefore } from '../season/odds.ts'

/**
 * Follows the fields of the odds themselves, so a market that is added there can be asked for here
 * at once.
 */
export type MarketName = keyof ReturnType<typeof footballOddsBefore>

/** The first prices of a market, and its prices at a moment before the match. */
export function openingAndLatest(
  fixture: Fixture,
  bookmakerId: number,
  market: MarketName,
  at: number,
): MessageInitShape<typeof VqOddsCommonFormatSchema> {
  // A market with a line sends it in the draw field. The ?? keeps a line of 0, which || would
  // replace with the draw price.
  const first = footballOddsBefore(fixture, bookmakerId, openingOf(fixture, at))[market]
  const latest = footballOddsBefore(fixture, bookmakerId, at)[market]
  return {
    companyId: bookmakerId,
    firstHomeOdds: first.home,
    firstDrawOdds: first.line ?? first.draw,
    firstAwayOdds: first.away,
    homeOdds: latest.home,
    drawOdds: latest.line ?? latest.draw,
    awayOdds: latest.away,
  }
}
