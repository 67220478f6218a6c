import { expect, test } from 'vitest'
import { FootballOddsListDecoder, oddsRecordsOf } from '#/match/feed/odds_feed.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

test('The odds of a bookmaker are told by match and kind', () => {
  const record = '2500001,3,-0.5,0.90,0.96,0,2.10,,3.20,0,2.5,0.88,0.98,,0,1,0'
  const xml = `<?xml version="1.0" encoding="utf-8"?><c><g><m></m></g><m>${record}</m></c>`
  expect(FootballOddsListDecoder.decode(xml, 3)).toEqual([
    {
      scheduleId: 2500001,
      companyId: 3,
      oddsList: [
        { oddsType: OddsType.asian, handicap: -0.5, firstOdds: 0.9, secondOdds: 0.96, isClosed: false },
        { oddsType: OddsType.europe, firstOdds: 2.1, secondOdds: 3.2, isClosed: true },
        { oddsType: OddsType.overUnder, handicap: 2.5, firstOdds: 0.88, secondOdds: 0.98, isClosed: false },
      ],
    },
  ])
})

test('Odds that are no XML, or cut off, fail; no text means no odds', () => {
  expect(oddsRecordsOf('')).toEqual([])
  expect(() => oddsRecordsOf('<c><m>1,2</m>')).toThrow(SyntaxError)
  expect(() => FootballOddsListDecoder.decode('<c><m>1,2</m></c>', 3)).toThrow(SyntaxError)
})
