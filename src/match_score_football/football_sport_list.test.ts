/*
 * Checks four decisions of footballSportList: the order of statuses, which stored filter applies,
 * whose odds a list shows, and which page the odds of a match open. The filter cases go through
 * memoryStorage and readScheduleFilter, so they cover the way from stored data to the visible
 * matches. The other cases call the list's own functions directly and compare plain results.
 */
import { expect, test } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { filterScheduleList, readScheduleFilter } from '#/match_score/live/schedule_filter.ts'
import { scheduleOf } from '#/match_score/test_sport_list.tsx'
import { footballSportList } from '#/match_score_football/football_sport_list.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { hot, jc, bd } = FootballScheduleListType
const { asian, overUnder, europe } = OddsType

test('Matches stand in the order of how far they have come, then those that were called off', () => {
  const order = [5, 4, 3, 2, 1, 0, -1, -10, -11, -12, -13, -14]
  const { statusRank } = footballSportList
  // A numeric enum object holds its member names as well as its numbers, so the names have to go
  // before sorting.
  const statuses = Object.values(FootballMatchStatus).filter((status) => typeof status === 'number')
  expect(statuses.sort((a, b) => statusRank(a) - statusRank(b))).toEqual(order)
})

// The second case shows that a kind stored as null is passed over and the next one is used. In the
// last case the stored filter has no ids, so it hides nothing.
test.each([
  [{ leagueFilter: { ids: [8] } }, [2]],
  [{ leagueFilter: null, countryFilter: { ids: [1] } }, [1, 2]],
  [{ oddsFilter: { letGoalValues: [0.5], overUnderValues: [null], scheduleIds: [3] } }, [3]],
  [{ conditionFilter: { rowTitle: '主队排名', optionTitle: '前三名', scheduleIds: [1, 3] } }, [1, 3]],
  [{ countryFilter: {} }, [1, 2, 3]],
])('A phone that has the filter %j shows %j', (stored, shown) => {
  const { filterKinds } = footballSportList
  const storage = memoryStorage()
  storage.put('filter', stored)
  const schedules = [
    scheduleOf(1, { countryId: 1 }),
    scheduleOf(2, { countryId: 1 }, { id: 8 }),
    scheduleOf(3, { countryId: 2 }),
  ]
  // The filter is read back from storage instead of being passed on directly, so that a stored
  // value of the wrong shape is covered too.
  const filter = readScheduleFilter(storage, 'filter', filterKinds)
  expect(filterScheduleList(schedules, filter, filterKinds).map(({ match }) => match.id)).toEqual(shown)
})

test.each([
  [hot, 3, true, 3, [overUnder]],
  [hot, 0, true, 0, [europe]],
  [jc, 3, true, 0, [asian, europe]],
  [jc, 3, false, 3, [overUnder]],
  [bd, 0, true, -600, [asian]],
])(
  'List %i with the bookmaker %i and the lottery’s own odds wanted (%s) has those of %i',
  (listType, chosen, isMatchingCompany, companyId, oddsTypeList) => {
    // The two lists of odds types differ, so the result tells which of them was read.
    const setting = {
      companyId: chosen,
      isMatchingCompany,
      oddsTypeList: [overUnder],
      jzOddsTypeList: [europe],
    }
    // With company 3 chosen, jc gives company 0 and two fixed types if matching is on, but 3 and
    // oddsTypeList if it is off.
    expect(footballSportList.oddsSourceOf(listType, setting)).toEqual({ companyId, oddsTypeList })
  },
)

test.each([
  [3, overUnder, '/footballmatchdetail?matchId=7&defaultTab=3&defaultOddsType=2'],
  [-600, asian, '/footballmatchdetail?matchId=7&defaultTab=3&defaultOddsType=1'],
  [0, asian, '/footballjcoddsdetail?matchId=7&oddsType=0'],
  [0, europe, '/footballjcoddsdetail?matchId=7&oddsType=1'],
  [0, overUnder, undefined],
])('The odds of %i of kind %i are at %s', (companyId, type, location) => {
  // There is no page for overUnder odds of company 0, and the undefined result must get through
  // without a call to route.
  const page = footballSportList.routes.matchOdds(7, type, companyId)
  expect(page && RouterPageExt.route(page)).toBe(location)
})
