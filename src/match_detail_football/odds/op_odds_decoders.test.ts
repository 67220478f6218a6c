/*
 * Checks the decoders that read odds from a script and histories from records separated by `!`.
 * Small feeds are built from sample rows and decoded, and the results or the thrown errors are
 * compared.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  KellyOddsDecoder,
  OpOddsDecoder,
  OpOddsDetailDecoder,
} from '#/match_detail_football/odds/op_odds_decoders.ts'

beforeEach(() => {
  // Keeps warnings logged during decoding out of the test output.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

const script = (...rows: string[]) => `// 1x2\nvar odds = [${rows.join()}];\n`
/**
 * Places 3 to 5 hold the opening prices, 6 to 8 the latest, 9 to 14 the Kelly figures in the same
 * order, and 15 and 16 the flags.
 */
const crown = '[3,"Crow*",91,1.85,3.40,4.20,1.80,3.50,4.40,0.92,0.95,0.97,0.90,0.98,0.99,1,0]'
/**
 * The name contains `];` to prove that the match runs to the end of the line.
 */
const unmoved = '[9,"];",92,1.9,null,4,null,null,null,0.9,null,0.8,null,null,null,0,1]'

test('The same line of script tells prices and Kelly figures, and a latest one that is missing has not moved', () => {
  const figures = ({ decode }: typeof OpOddsDecoder) =>
    decode(script(crown, unmoved)).map((it) => [
      ...[it.companyName, it.firstHomeOdds, it.firstDrawOdds, it.firstAwayOdds],
      ...[it.homeOdds, it.drawOdds, it.awayOdds, it.isMain, it.isExchange],
    ])
  expect(figures(OpOddsDecoder)).toEqual([
    ['Crow*', 1.85, 3.4, 4.2, 1.8, 3.5, 4.4, true, false],
    ['];', 1.9, 0, 4, 1.9, 0, 4, false, true],
  ])
  expect(figures(KellyOddsDecoder)).toEqual([
    ['Crow*', 0.92, 0.95, 0.97, 0.9, 0.98, 0.99, true, false],
    ['];', 0.9, 0, 0.8, 0.9, 0, 0.8, false, true],
  ])
})

test('A feed without odds has no bookmakers, and one that is damaged or would run something is refused', () => {
  for (const source of ['', 'var game = [1];', script()]) expect(OpOddsDecoder.decode(source)).toEqual([])
  // In turn: a row that is too short, one that isn't JSON, and one that isn't a list.
  for (const row of ['[3,"Crow*"]', '[3,alert(1),91]', '7'])
    expect(() => OpOddsDecoder.decode(script(row))).toThrow()
  // Cuts the row in the middle, so the line is found but `JSON.parse` fails.
  expect(() => OpOddsDecoder.decode(script(crown).slice(0, 60))).toThrow()
})

test('The history of a bookmaker has its times in China', () => {
  // 19:30 in China is 11:30 UTC, eight hours earlier.
  const record = '1.85^3.40^4.20^0.93^0.92^0.95^0.97^20240511193000'
  expect(OpOddsDetailDecoder.decode(`${record}!`)).toEqual([
    {
      ...{ home: 1.85, middle: 3.4, away: 4.2, returnRate: 0.93 },
      ...{ kellyHome: 0.92, kellyDraw: 0.95, kellyAway: 0.97 },
      time: new Date('2024-05-11T11:30:00Z'),
    },
  ])
  expect(OpOddsDetailDecoder.decode('')).toEqual([])
  expect(() => OpOddsDetailDecoder.decode('1.85^3.40')).toThrow()
})
