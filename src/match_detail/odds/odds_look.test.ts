/*
 * Checks how odds become texts with a direction, and how the columns of several bookmakers are
 * summed up. Both depend on the look: with `writeLine` the middle figure is a line, for which 0
 * can be a real value, and without it a price, for which 0 means that it isn't offered.
 */
import { expect, test } from 'vitest'
import {
  allPlaces,
  figuresOf,
  type Odds,
  type OddsLook,
  summaries,
  summaryOf,
} from '#/match_detail/odds/odds_look.ts'

const odds = (home: number, middle: number, away: number): Odds => ({ home, middle, away })
const prices: OddsLook = { places: allPlaces }
const handicap: OddsLook = { places: allPlaces, writeLine: (line) => `*${line}` }

test.each([
  ['prices', prices, odds(1.9, 3, 4), odds(1.8, 3, 4.1), ['1.90 up', '3.00', '4.00 down']],
  ['a price that is not offered, or was not', prices, odds(0, 3, 4), odds(1.8, 0, 4), ['-', '3.00', '4.00']],
  ['a line of 0', handicap, odds(0.9, 0, 1), odds(0.9, 0.25, 1), ['0.90', '*0 down', '1.00']],
  ['a line without prices', handicap, odds(0, 0, 0), odds(0.9, 0.25, 1), ['-', '-', '-']],
  ['a handicap as it is', handicap, odds(1, -6.5, 1), odds(1, -5.5, 1), ['1.00', '*-6.5 down', '1.00']],
  [
    'a handicap by its size',
    { ...handicap, comparesDistance: true },
    odds(1, -6.5, 1),
    odds(1, -5.5, 1),
    ['1.00', '*-6.5 up', '1.00'],
  ],
  ['no draw', { places: ['home', 'away'] } as OddsLook, odds(1.5, 0, 2), undefined, ['1.50', '2.00']],
])('%s', (_, look, now, before, shown) => {
  // Joins text and direction, so 1.9 after 1.8 reads '1.90 up', while an unmoved figure is its
  // text alone.
  expect(figuresOf(now, look, before).map(({ text, moved }) => (moved ? `${text} ${moved}` : text))).toEqual(
    shown,
  )
})

test('Each column is summed up by itself, over what is offered in it', () => {
  const row = (...[firstHomeOdds, firstDrawOdds, firstAwayOdds, homeOdds, drawOdds, awayOdds]: number[]) =>
    ({ firstHomeOdds, firstDrawOdds, firstAwayOdds, homeOdds, drawOdds, awayOdds }) as never
  // The opening line of 0 counts because prices stand beside it, so the average is (0 + 0.5) / 2 =
  // 0.25. The second row has no latest prices, so its latest line is left out.
  const list = [row(1, 0, 3, 2, 0, 0), row(3, 0.5, 1, 0, 0, 0)]
  const { highest, lowest, average } = summaries
  const sums = (look: OddsLook) =>
    [highest, lowest, average].map((summarize) => Object.values(summaryOf(list, look, summarize)))
  expect(sums(handicap)).toEqual([
    [3, 0.5, 3, 2, 0, 0],
    [1, 0, 1, 2, 0, 0],
    [2, 0.25, 2, 2, 0, 0],
  ])
  // Read as a price, the 0 isn't offered, which leaves 0.5 as the lowest.
  expect(sums(prices)[1]).toEqual([1, 0.5, 1, 2, 0, 0])

  const forAway = [-0.5, -1.25, 0.25].map((line) => row(1, line, 1, 1, line, 1))
  const lines = (look: OddsLook) =>
    [highest, lowest, average].map((summarize) => summaryOf(forAway, look, summarize).drawOdds)
  expect(lines(handicap)).toEqual([0.25, -1.25, -0.5])
  // By distance, -1.25 is the highest and 0.25 the lowest. The average ignores distance: -1.5 / 3
  // = -0.5.
  expect(lines({ ...handicap, comparesDistance: true })).toEqual([-1.25, 0.25, -0.5])
})
