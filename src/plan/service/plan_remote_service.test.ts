/*
 * Checks `PlanRemoteService` against a `TestServer` that records requests in `sent` and replies
 * with whatever the test set before the call. The first tests look at what is sent, the later ones
 * at how replies become models. A recurring rule is that an entry which can't be read is dropped
 * without losing its neighbours.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { type PlanMatchSchema, PlanPeriodDetailSchema } from '#/plan/protos/period_detail_pb.ts'
import { HistoryPeriodListSchema } from '#/plan/protos/periods_pb.ts'
import { PlanRecommendListSchema, PlanUserPageSchema } from '#/plan/protos/planners_pb.ts'
import { PlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { PlanBoughtFilter, RankFilter, RecommendFilter } from '#/plan/type/filters.ts'

let server: TestServer
let service: PlanRemoteService

// `sent` belongs to the server, so a new server for each test keeps earlier requests out of the
// exact lists compared below. Warnings are silenced for the test output.
beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new PlanRemoteService(server.client)
})

// The addresses are compared as whole strings, so the order of the query fields counts too. They
// also show that a missing `pageIndex` leaves no trace in the query, while a zero such as
// `status=0` is still sent.
test.each<[string, () => Promise<unknown>]>([
  ['GetPlanConfig', () => service.fetchPlanConfig()],
  ['GetPlanRules', () => service.fetchPlanRules()],
  ['GetRecommends?api=2&tab=4', () => service.fetchRecommendPlans(RecommendFilter.lastChance)],
  ['GetRecommends?api=2&pageIndex=2&tab=1', () => service.fetchRecommendPlans(RecommendFilter.recommend, 2)],
  ['GetRankBoards?api=2&tab=2', () => service.fetchPlanRank(RankFilter.straightWin)],
  ['GetFocusAuthors?api=2', () => service.fetchFollowAuthors()],
  ['GetQueryPlans?api=2&status=0&pageIndex=2', () => service.fetchBoughtPlans(PlanBoughtFilter.all, 2)],
  [
    'GetPlanByScheduleId?api=2&scheduleId=9&sportType=2',
    () => service.getMatchPlanList(SportsType.basketball, 9),
  ],
  ['GetRecommendAuthors?api=2', () => service.getRecommendPlanAuthorList()],
  ['GetPlanUserPage?api=2&authorId=5', () => service.fetchAuthorInfo(5)],
  ['GetHistoryPlan?api=2&authorId=5&pageIndex=2', () => service.fetchHistoryPlans(5, 2)],
  ['GetPlanDetail?periodId=7&lang=4&api=2', () => service.getPlanDetail(7, LanguageType.english)],
])('GET /plan/%s', async (request, ask) => {
  // Only the request matters here. The result isn't unwrapped with `dataOrThrow`, so a failure
  // that it carries doesn't fail the test.
  await ask()
  expect(server.sent).toMatchObject([{ method: 'GET', uri: `https://api.example/plan/${request}` }])
})

test('a plan is bought at its list price, and the reply is passed on unchanged', async () => {
  server.answer = { Result: false, Msg: '余额不足', Type: 'recharge' }
  // The coupon takes the cost from 38 down to 12, yet `yuanbao` below must stay 38. The two
  // numbers differ so that sending `realCost` by mistake would be noticed.
  const choice = { ticketId: 4, ticketYuanbao: 12, price: 38, realCost: 12 }
  expect(dataOrThrow(await service.unlockPlan(7, choice))).toMatchObject({
    result: false,
    type: 'recharge',
  })
  // Without a coupon the body must have no ticket fields at all, not empty ones. `toEqual`
  // compares the whole body, so an extra field with a value would fail.
  await service.unlockPlan(7, { price: 38, realCost: 38 })
  expect(server.sent.map(({ body }) => body)).toEqual([
    { periodId: 7, yuanbao: 38, ticketId: 4, ticketYuanbao: '12.0' },
    { periodId: 7, yuanbao: 38 },
  ])
})

test('rules may be missing, and a rule without a text hides no other', async () => {
  // A reply of null counts as an empty list and not as a failure. In the second reply the first
  // rule lacks `content` and is dropped, and the empty `pic` of the other doesn't reach its model.
  server.answer = null
  expect(dataOrThrow(await service.fetchPlanRules())).toEqual([])
  server.answer = [{ title: '玩法' }, { title: '玩法', content: '三场', pic: '' }]
  expect(dataOrThrow(await service.fetchPlanRules())).toEqual([{ title: '玩法', content: '三场' }])
})

/**
 * Two rows of four values: a handicap followed by its three odds. The first row is for handicap 0,
 * the second for -1.0. A `goal` of -1 therefore marks the second row as recommended, and a `goal`
 * of 0 the first.
 */
const lottery = { kind: 3, detail: '0,1.85,3.20,3.90,-1.0,3.40,3.30,1.95', result1: 0 }
test.each<[string, MessageInitShape<typeof PlanMatchSchema>, object]>([
  [
    'at the lottery’s handicap',
    { ...lottery, goal: -1 },
    { isSecondRowRecommended: true, odds: { drawOdds: '3.20' }, secondRowOdds: { secondOdds: '1.95' } },
  ],
  ['on the plain result', { ...lottery, goal: 0 }, { isSecondRowRecommended: false }],
  [
    'at a handicap that has no odds',
    { ...lottery, detail: '0,1.85,3.20,3.90', goal: 1 },
    { isSecondRowRecommended: true, secondRowOdds: { handicap: '1', firstOdds: undefined } },
  ],
  [
    'on a line',
    { kind: 1, detail: '0.5,1.90,', goal: 0.5 },
    { odds: { handicap: '0.5', firstOdds: '1.90', secondOdds: undefined }, secondRowOdds: undefined },
  ],
  ['on a line without odds', { kind: 2, goal: 2.25 }, { odds: { handicap: '2.25', firstOdds: undefined } }],
])('a pick %s', async (_, match, item) => {
  // Every case puts this match first. Kind 9 can't be read, so exactly one item must remain, and
  // it must be the one from the case.
  const ofUnknownKind = { sportType: 1, kind: 9 }
  server.answerWith(PlanPeriodDetailSchema, {
    status: 2,
    matches: [ofUnknownKind, { sportType: 1, ...match }],
  })
  const { items } = dataOrThrow(await service.getPlanDetail(7, LanguageType.mandarin))
  expect(items).toMatchObject([item])
})

const match = { sportType: 2, scheduleId: 9, matchState: 1, homeTeam: '湖人', awayTeam: '勇士' }
test('an author’s plans on sale are listed once, before the earlier plans', async () => {
  // Period 2 is listed among the plans on sale but says `onSale: false`, so it is neither on sale
  // nor history. Period 4 has an unknown kind and disappears. Page 1 of 2 gives 2 as the next
  // page.
  const reply = {
    onSalePeriods: [{ periodId: 1 }, { periodId: 2, onSale: false }],
    historyPeriods: [
      { periodId: 3, ...match },
      { periodId: 4, kind: 9 },
    ],
    pageIndex: 1,
    pageCount: 2,
  }
  server.answerWith(HistoryPeriodListSchema, reply)
  expect(dataOrThrow(await service.fetchHistoryPlans(5))).toMatchObject({
    items: [
      { periodId: 1, isHistory: false, isOnSale: true, match: undefined },
      { periodId: 2, isHistory: false, isOnSale: false },
      { periodId: 3, isHistory: true, isOnSale: false, match: { homeName: '湖人', homeScore: undefined } },
    ],
    nextPageIndex: 2,
  })
  // The server still has the same reply, including `onSalePeriods`. Only the given page index
  // makes the service leave those out, so period 3 alone remains.
  expect(dataOrThrow(await service.fetchHistoryPlans(5, 2)).items).toMatchObject([{ periodId: 3 }])
})

test('an author only has the badges with a value', async () => {
  // The unknown `descType` 9 costs the record only its type, but a missing `descValue` drops the
  // whole record. Of the recent results, `W` becomes 2, `L` becomes 1 and `X` is skipped.
  const records = [{ descValue: '近10中8', descType: 9 }, { descText: '胜率' }]
  server.answerWith(PlanUserPageSchema, { userId: 5, recent10: ['W', 'X', 'L'], records })
  expect(dataOrThrow(await service.fetchAuthorInfo(5))).toMatchObject({
    records: [{ value: '近10中8', type: undefined }],
    recentResults: [2, 1],
  })
  // An empty win rate record becomes undefined, and the unreadable first period is dropped while
  // the author and period 7 stay.
  const recommendList = [{ winRateRec: {}, periods: [{ kind: 9 }, { periodId: 7 }] }]
  server.answerWith(PlanRecommendListSchema, { recommendList })
  expect(dataOrThrow(await service.fetchRecommendPlans(RecommendFilter.winRate)).items).toMatchObject([
    { author: { winRateRecord: undefined }, plans: [{ periodId: 7 }] },
  ])
})
