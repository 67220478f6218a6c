/*
 * Checks how replies of the servers become the app's odds models. The messages are built with
 * create, which fills unset fields with the defaults of Protobuf, so the tests also cover replies
 * with gaps.
 */
import { create } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import {
  toLetGoalOverUnderOddsModel,
  toOpOddsDetailModel,
  toOpOddsModel,
} from '#/match_detail_basketball/odds/odds_models.ts'
import {
  VqEuroAllOddsDetailSchema,
  VqEuroOddsDetail_VqOddsDetailSchema,
  VqMultiHandicap_VqCompanyOddsSchema,
} from '#/match_detail_basketball/protos/odds_pb.ts'

test('A bookmaker keeps its Chinese name and the order of its lines', () => {
  // The first line lacks its opening odds and the second its latest ones, so both gaps are tested.
  // The ids 9 and 8 descend to show that the lines aren't sorted.
  const company = create(VqMultiHandicap_VqCompanyOddsSchema, {
    ...{ companyId: 3, nameCn: '皇冠', nameEn: 'Crown' },
    details: [
      { oddsId: 9, num: 1, realOdds: { homeOdds: 0.5, drawOdds: -5.5, awayOdds: 1.5 } },
      { oddsId: 8, num: 2, firstOdds: { drawOdds: 3 } },
    ],
  })
  // Spread first in the expected lines, so that the prices named after it replace the zeros.
  const none = { firstHomeOdds: 0, firstDrawOdds: 0, firstAwayOdds: 0, homeOdds: 0, drawOdds: 0, awayOdds: 0 }
  expect(toLetGoalOverUnderOddsModel(company)).toEqual({
    companyId: 3,
    companyName: '皇冠',
    details: [
      { ...none, oddsId: 9, num: 1, homeOdds: 0.5, drawOdds: -5.5, awayOdds: 1.5 },
      { ...none, oddsId: 8, num: 2, firstDrawOdds: 3 },
    ],
  })
})

test('A bookmaker whose kind is not told is an exchange, and nobody offers a draw', () => {
  // An unset kind takes the enum's default, which is the exchange. Kind 1 is the main one, and 2
  // is neither.
  const kinds = [undefined, 1, 2].map((companyKind) => {
    const { isMain, isExchange } = toOpOddsModel(create(VqEuroAllOddsDetailSchema, { companyKind }))
    return [isMain, isExchange]
  })
  expect(kinds).toEqual([
    [false, true],
    [true, false],
    [false, false],
  ])
  // The draw price of 9 is there to be dropped: both middle and kellyDraw must come out as 0.
  const odds = { homeOdds: 1.5, drawOdds: 9, awayOdds: 2.5 }
  // A modifyTime of 1 has to become 1000 milliseconds, so the servers' time is in seconds. The
  // return rate isn't set and is expected as 0.
  const change = create(VqEuroOddsDetail_VqOddsDetailSchema, { odds, kellyIndex: odds, modifyTime: 1n })
  expect(toOpOddsDetailModel(change)).toEqual({
    ...{ home: 1.5, middle: 0, away: 2.5, time: new Date(1000), returnRate: 0 },
    ...{ kellyHome: 1.5, kellyDraw: 0, kellyAway: 2.5 },
  })
})
