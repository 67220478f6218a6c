/*
 * Tests that leagues are grouped by initial, with the groups sorted and the leagues in each left
 * in their given order.
 */
import { expect, test } from 'vitest'
import { WordHelper } from '#/core/text/word_helper.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { groupLeagueList, nameOf } from '#/match/helper/group_league_list.ts'

test('leagues stand under the initials of their names, in the order of the feed', async () => {
  await WordHelper.prepare()
  // 重 and 长 each have a second reading that begins with Z, but in these names both belong under C.
  const names = ['英超', '重庆杯', 'NBA', '意甲', '长春联', '2队赛']
  const leagues = names.map((shortName, id) => ({ id, shortName }))
  const groups = groupLeagueList(leagues, nameOf, LanguageType.mandarin)
  expect(groups.map(({ title, items }) => [title, ...items.map(nameOf)])).toEqual([
    ['2', '2队赛'],
    ['C', '重庆杯', '长春联'],
    ['N', 'NBA'],
    ['Y', '英超', '意甲'],
  ])
})
