import { expect, test } from 'vitest'
import { RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import {
  MatchScoreBasketballLiveLeagueFilter,
  MatchScoreBasketballMatchFollowQuery,
  MatchScoreBasketballQueryLeagueFilter,
  MatchScoreBasketballScheduleLeagueFilter,
  MatchScoreBasketballScheduleList,
} from '#/match_score_basketball/routes.ts'

const { jc, custom } = BasketballScheduleListType
const day = new Date('2024-01-05T13:00:00+08:00')
const leagues = [{ id: 1, shortName: 'NBA & 1', isHot: true, count: 3 }]

test.each([
  [MatchScoreBasketballLiveLeagueFilter, new MatchScoreBasketballLiveLeagueFilter(jc, [])],
  [
    MatchScoreBasketballScheduleLeagueFilter,
    new MatchScoreBasketballScheduleLeagueFilter(day, custom, [1, 5]),
  ],
  [MatchScoreBasketballQueryLeagueFilter, new MatchScoreBasketballQueryLeagueFilter(leagues)],
  [MatchScoreBasketballMatchFollowQuery, new MatchScoreBasketballMatchFollowQuery()],
  [MatchScoreBasketballMatchFollowQuery, new MatchScoreBasketballMatchFollowQuery([5, 7])],
  [MatchScoreBasketballScheduleList, new MatchScoreBasketballScheduleList(jc, [1])],
])('The location of %o holds its arguments', (Page, page) => {
  const [, query = ''] = RouterPageExt.route(page).split('?')
  expect(Page.fromJson(Object.fromEntries(new URLSearchParams(query)))).toEqual(page)
})

test('A list type that nobody knows, or none, is refused', () => {
  expect(() => MatchScoreBasketballScheduleList.fromJson({ defaultScheduleListType: '9' })).toThrow(
    RangeError,
  )
  expect(() => MatchScoreBasketballScheduleList.fromJson({})).toThrow(SyntaxError)
})
