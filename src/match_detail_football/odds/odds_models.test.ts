/*
 * Checks the converters from protobuf messages to the football odds models, mainly for values that
 * are missing or unknown. Each test creates a message with few fields set and compares the model
 * with what the defaults should give. The tests cover changes of a line, lottery odds, corners,
 * and the score and card markets.
 */
import { create } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import {
  FootballCornerOddsType,
  toFootballCornerOddsDetailItemModel,
  toFootballCornerOddsTrendTeamModel,
} from '#/match_detail_football/odds/corner_odds_models.ts'
import { toFootballJcOddsDetailModel } from '#/match_detail_football/odds/football_jc_odds_detail_model.ts'
import {
  toGeneralOddsModel,
  toPenaltyCardOddsModel,
} from '#/match_detail_football/odds/general_odds_model.ts'
import {
  FootballSBOddsType,
  itemToFootballSBOddsDetailModel,
  toFootballSBOddsDetailModel,
} from '#/match_detail_football/odds/line_odds_models.ts'
import {
  VqCornerOddsDetailSchema,
  VqTeamCornerSchema,
} from '#/match_detail_football/protos/corner_odds_pb.ts'
import { VqJcOddsDetail_VqJcOddsValueSchema } from '#/match_detail_football/protos/lottery_odds_pb.ts'
import { VqOddsDetailItemSchema } from '#/match_detail_football/protos/odds_detail_pb.ts'
import {
  IndexGeneralOdds_OneResponseSchema,
  PenaltyCardOdds_OddItemSchema,
  VqMultiHandicapDetailPto_VqOddsDetailSchema,
} from '#/match_detail_football/protos/odds_pb.ts'

/**
 * The same moment twice: in milliseconds for `Date`, and below in seconds as a bigint, as the
 * messages hold it.
 */
const time = new Date(1_700_000_000_000)
const seconds = 1_700_000_000n
const { score, early, live } = FootballSBOddsType

test('A change is told as early, latest or during the match, and that of a line without its minute', () => {
  // Kinds 1 and 2 are in the map. Kinds 0 and 3 aren't, so both fall back to `score`.
  const typesOfLine = [0, 1, 2, 3].map((kind) =>
    toFootballSBOddsDetailModel(
      create(VqMultiHandicapDetailPto_VqOddsDetailSchema, { kind, modifyTime: seconds }),
    ),
  )
  expect(typesOfLine.map(({ type }) => type)).toEqual([score, early, live, score])
  // Prices that aren't set read as 0, the protobuf default. `toEqual` ignores keys that are
  // `undefined`.
  expect(typesOfLine[0]).toEqual({ home: 0, middle: 0, away: 0, time, type: score })

  // `guestScore` is left out and reads as 0, hence the score 2:0. The kind is left out too and
  // falls back to `score`.
  const item = create(VqOddsDetailItemSchema, {
    happenTime: '45+2',
    homeScore: 2,
    odds: { homeOdds: 1.5, drawOdds: -0.25, awayOdds: 2.5 },
    isClosed: true,
    modifyTime: { seconds },
  })
  expect(itemToFootballSBOddsDetailModel(item)).toEqual({
    ...{ home: 1.5, middle: -0.25, away: 2.5, time, type: score },
    ...{ minute: '45+2', score: '2:0', isClosed: true },
  })
})

test('A handicap of none is one in the lottery, unless the game has none', () => {
  // Without an argument `rf` stays unset, which must remain distinct from a handicap of 0.
  const read = (rf?: number) =>
    toFootballJcOddsDetailModel(create(VqJcOddsDetail_VqJcOddsValueSchema, { rf, changeTime: { seconds } }))
  expect([read(0).rf, read().rf, read().time]).toEqual([0, undefined, time])
})

test('Of corners, results count in either case, and a team without matches has an empty list', () => {
  const change = create(VqCornerOddsDetailSchema, { kind: 3, score: '4:2', modifyTime: seconds })
  expect(toFootballCornerOddsDetailItemModel(change)).toMatchObject({
    type: FootballCornerOddsType.running,
    score: '4:2',
    time,
  })
  // The result comes in upper case and is expected in lower case. The league and the home score
  // are left out, so they become an empty string and 0.
  const team = create(VqTeamCornerSchema, { dataList: [{ result: 'W', awayTeam: { score: 5 } }] })
  expect(toFootballCornerOddsTrendTeamModel(team).dataList).toMatchObject([
    { result: 'w', leagueName: '', homeScore: 0, awayScore: 5 },
  ])
  // Even a missing team gives a whole model, so its list can be read without a check.
  expect(toFootballCornerOddsTrendTeamModel(undefined)).toEqual({ teamId: 0, name: '', dataList: [] })
})

test('Markets that are not offered are missing, and those with empty prices are not', () => {
  const { scoreOdds, ...others } = toGeneralOddsModel(
    create(IndexGeneralOdds_OneResponseSchema, { boDan: { guest10: 7, otherScores: 9 } }),
  )
  expect(Object.values(others).filter(Boolean)).toEqual([])
  // Ten scores for a home win, ten for a guest win and five draws make 25. `otherScores` isn't one
  // of these cells, so its 9 is dropped.
  expect(Object.values(scoreOdds!)).toHaveLength(25)
  // The other 24 cells are present but have no price.
  expect(Object.entries(scoreOdds!).filter(([, price]) => price)).toEqual([['guest10', 7]])

  const { realOuOdds, ...cards } = toPenaltyCardOddsModel(
    create(PenaltyCardOdds_OddItemSchema, { realOuOdds: { homeOdd: 1.9 } }),
  )
  // The draw, away and line figures weren't set. They are `undefined` in the model, which
  // `toEqual` treats as absent.
  expect(realOuOdds).toEqual({ homeOdd: 1.9 })
  expect(Object.values(cards).filter(Boolean)).toEqual([])
})
