/*
 * Decodes one made-up record with both bookmaker decoders and expects the same model from each.
 */
import { expect, test } from 'vitest'
import {
  ScheduleOddsChangeModelListDecoder,
  ScheduleOddsModelListDecoder,
} from '#/match_score_basketball/feed/odds_feed.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const lines = '2001,-3.5,0.9,0.9,210.5,0.85,0.95'

// The records differ in where the winner odds 1.6 and 2.2 stand: at positions 8 and 9, or at 13
// and 14.
test.each([
  [ScheduleOddsModelListDecoder, `${lines},x,1.6,2.2`],
  [ScheduleOddsChangeModelListDecoder, `${lines},,,,,,,1.6,2.2`],
])('The odds of a bookmaker, whole and what has moved', ({ decode }, record) => {
  expect(decode(`<c><m>${record}</m><m></m></c>`, 8)).toEqual([
    {
      scheduleId: 2001,
      companyId: 8,
      oddsList: [
        { oddsType: OddsType.asian, handicap: -3.5, firstOdds: 0.9, secondOdds: 0.9 },
        { oddsType: OddsType.overUnder, handicap: 210.5, firstOdds: 0.85, secondOdds: 0.95 },
        { oddsType: OddsType.europe, firstOdds: 1.6, secondOdds: 2.2 },
      ],
    },
  ])
  expect(decode('', 8)).toEqual([])
  // Empty text means no odds, but XML that breaks off throws.
  expect(() => decode('<c><m>', 8)).toThrow(SyntaxError)
})
