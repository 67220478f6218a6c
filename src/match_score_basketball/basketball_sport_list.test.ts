/*
 * Checks two rules of basketballSportList: the rank that orders matches by status, and the choice
 * of the bookmaker for a list.
 */
import { expect, test } from 'vitest'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import { basketballSportList } from '#/match_score_basketball/basketball_sport_list.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { hot, jc } = BasketballScheduleListType

test('Matches stand in the order of how far they have come, half-time between two quarters', () => {
  const order = [10, 9, 8, 7, 6, 5, 4, 3, 50, 2, 1, 0, -1, -2, -3, -4, -5]
  const { statusRank } = basketballSportList
  // A numeric enum also holds its member names as values, so the filter keeps just the numbers.
  const statuses = Object.values(BasketballMatchStatus).filter((status) => typeof status === 'number')
  expect(statuses.sort((a, b) => statusRank(a) - statusRank(b))).toEqual(order)
})

test.each([
  [hot, true, 8],
  [jc, true, 0],
  [jc, false, 8],
])(
  'List %i with the lottery’s own odds wanted (%s) has those of %i',
  (listType, isMatchingCompany, companyId) => {
    // The list of odds types differs from the empty jzOddsTypeList, which shows that oddsTypeList
    // is passed on even for the lottery.
    const oddsTypeList = [OddsType.europe]
    const setting = { companyId: 8, isMatchingCompany, oddsTypeList, jzOddsTypeList: [] }
    expect(basketballSportList.oddsSourceOf(listType, setting)).toEqual({ companyId, oddsTypeList })
  },
)
