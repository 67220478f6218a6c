/*
 * Checks how leagues are grouped by initial and which list type a selection of leagues leads to.
 */
import { expect, test } from 'vitest'
import { WordHelper } from '#/core/text/word_helper.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { groupLeagueList, listTypeOfLeagues, nameOf } from '#/match/score_kit/filter/filter_option.ts'

test('leagues stand under the initials of their names, in the order of the feed', async () => {
  await WordHelper.prepare()
  // Two names begin with characters that have a second reading, zhong and zhang. Here both must be
  // read with ch and land under C.
  const names = ['英超', '重庆杯', 'NBA', '意甲', '长春联', '2队赛']
  const leagues = names.map((shortName, id) => ({ id, shortName }))
  const groups = groupLeagueList(leagues, LanguageType.mandarin)
  expect(groups.map(({ title, items }) => [title, ...items.map(nameOf)])).toEqual([
    ['2', '2队赛'],
    ['C', '重庆杯', '长春联'],
    ['N', 'NBA'],
    ['Y', '英超', '意甲'],
  ])
})

const lists = { all: 1, hot: 2, leagueOfList: { 7: 67 } }
const leagues = [
  { id: 67, shortName: '欧洲杯', isHot: true },
  { id: 36, shortName: '英超', isHot: true },
  { id: 140, shortName: '冰岛乙' },
]

// List 7 needs exactly one id, 67. League 140 has no `isHot`, which forces the full list, 1. Id
// 999 matches no league and so leaves the result at 2.
test.each([
  { chosen: 'the one league that has a list', ids: [67], listType: 7 },
  { chosen: 'another league with it', ids: [67, 36], listType: 2 },
  { chosen: 'a league that is not hot', ids: [36, 140], listType: 1 },
  { chosen: 'a league that does not play', ids: [36, 999], listType: 2 },
])('with $chosen the list is $listType', ({ ids, listType }) => {
  expect(listTypeOfLeagues(ids, leagues, lists)).toBe(listType)
})
