/*
 * Checks which list type is chosen for a set of league ids.
 */
import { expect, test } from 'vitest'
import { listTypeOfLeagues } from '#/match_score/filter/filter_option.ts'

/**
 * List 7 holds league 67 alone.
 */
const lists = { all: 1, hot: 2, leagueOfList: { 7: 67 } }
const leagues = [
  { id: 67, shortName: '欧洲杯', isHot: true },
  { id: 36, shortName: '英超', isHot: true },
  { id: 140, shortName: '冰岛乙' },
]

// League 140 is not hot, which forces list 1. League 999 is not among the leagues, so it is
// ignored and hot league 36 decides.
test.each([
  { chosen: 'the one league that has a list', ids: [67], listType: 7 },
  { chosen: 'another league with it', ids: [67, 36], listType: 2 },
  { chosen: 'a league that is not hot', ids: [36, 140], listType: 1 },
  { chosen: 'a league that does not play', ids: [36, 999], listType: 2 },
])('with $chosen the list is $listType', ({ ids, listType }) => {
  expect(listTypeOfLeagues(ids, leagues, lists)).toBe(listType)
})
