/*
 * Checks how protobuf messages with lottery odds and with a bookmaker's previous odds become the
 * models that the views read. The messages are built with `create`, so a number that a test leaves
 * out reads as 0, while a nested message that is left out stays missing. The expectations rest on
 * that difference.
 */
import { create } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { toFootballAnalysisCrownOddsModels } from '#/match_detail_football/analysis/bookmaker_odds_model.ts'
import { toFootballJcOddsModel } from '#/match_detail_football/analysis/football_jc_odds_model.ts'
import { VqJcOddsSchema, VqSbPreviousOddsSchema } from '#/match_detail_football/protos/analysis_pb.ts'

const none = { win: 0, draw: 0, lose: 0 }

test('Lottery odds that are not offered are missing, a price of nothing is not', () => {
  expect(Object.values(toFootballJcOddsModel(create(VqJcOddsSchema)))).toEqual(Array(5).fill(undefined))

  const { spfOdds, rfOdds, bfOdds, bqcOdds } = toFootballJcOddsModel(
    create(VqJcOddsSchema, {
      wlOdds: { live: { win: 1.5, draw: 4, lose: 6 } },
      sfOdds: { first: { win: 2 } },
      scoreOdds: { live: { scoreLose: 80, score10: 7 } },
      hfOdds: {},
    }),
  )
  expect(spfOdds).toEqual({ first: none, live: { win: 1.5, draw: 4, lose: 6 } })
  // `first` was sent with a win price, so its other two prices are 0. `live` was not sent at all,
  // so it stays undefined.
  expect(rfOdds).toEqual({ rf: 0, first: { ...none, win: 2 }, live: undefined })
  expect(bqcOdds).toBeUndefined()
  const cells = Object.entries(bfOdds!)
  // Pins the order of the cells as well as their number: `score10` at index 0, `scoreDraw` at 17,
  // `scoreLose` at 30.
  expect([cells.length, cells[0], cells[17]![0], cells.at(-1)]).toEqual([
    31,
    ['score10', 7],
    'scoreDraw',
    ['scoreLose', 80],
  ])
  // Scores without a price keep their cell with an undefined value, so 31 cells hold 2 prices
  // here.
  expect(cells.filter(([, price]) => price !== undefined)).toHaveLength(2)
})

test('The bookmaker’s odds stand in the order of their rows, without kinds that nobody knows', () => {
  // Kind 7 has to vanish and the rest has to be sorted. Each price is its kind plus 0.5, which
  // shows that a price moved together with its kind.
  const sbOdds = [2, 7, 0, 1].map((kind) => ({ kind, odds: { drawOdds: kind + 0.5 } }))
  const models = toFootballAnalysisCrownOddsModels(create(VqSbPreviousOddsSchema, { sbOdds }))
  expect(models.map(({ type, drawOdds, firstHomeOdds }) => [type, drawOdds, firstHomeOdds])).toEqual([
    [0, 0.5, 0],
    [1, 1.5, 0],
    [2, 2.5, 0],
  ])
})
