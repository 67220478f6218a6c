/*
 * Checks how MatchStatistics turns replies into the values that its subjects hold. Each test feeds
 * partial messages in order through the real take method and then compares the subjects' values.
 * The cases cover absent parts, the important kinds, the join of two form lists, the comparison of
 * goal shares and the names of the results.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import type { IStorage } from '#/framework/vq/storage.ts'
import { GoalMissType } from '#/match_detail_football/live/statistics/goal_miss_event.ts'
import { MatchStatistics } from '#/match_detail_football/live/statistics/match_statistics.ts'
import {
  VqTechStat_VqKind as Kind,
  VqAirLiveFullSchema,
  type VqEnumCount,
  VqEnumHalfAll,
} from '#/match_detail_football/protos/live_pb.ts'

function after(...replies: MessageInitShape<typeof VqAirLiveFullSchema>[]) {
  // No test here changes the kept choice, so the storage stub offers getBool alone.
  const statistics = new MatchStatistics({ getBool: () => undefined } as unknown as IStorage)
  for (const reply of replies) statistics.take(create(VqAirLiveFullSchema, reply))
  return statistics
}

test('A reply without some of the statistics leaves them as they are', () => {
  const processUrl = 'https://chart.example/7'
  const reply = { processUrl, techStat: { itemList: [{ name: 'Goals' }] }, allhalf: { list: [{}] } }
  // The second reply is empty, so the values checked below can only come from the first.
  const { techStat, halfFull, ...rest } = after(reply, {})
  expect(rest.processUrl.value).toBe(processUrl)
  expect([techStat.value.length, halfFull.value.length]).toEqual([1, 1])
})

test('Among the figures of a match some are important', () => {
  // A numeric enum in TypeScript also maps its numbers back to names, so Object.values gives both.
  // The filter keeps the numbers.
  const itemList = Object.values(Kind)
    .filter((kind) => typeof kind === 'number')
    .map((kind) => ({ kind, name: Kind[kind] }))
  const { techStat } = after({ techStat: { itemList } })
  const important = techStat.value.filter(({ isImportant }) => isImportant).map(({ name }) => name)
  expect(important.join()).toBe(
    'CORNER,HALF_CORNER,YELLOW,SHOOT,TARGET,ATTACK,DANGEROUS_ATTACK,CONTROL_PERCENT,FOULS,KICK_OFF_FIRST',
  )
})

test('The last 3 and 10 matches stand side by side where both tell of the same', () => {
  // Each text is the row's index, with a minus for the away team, so a result shows which row it
  // was taken from.
  const items = (...names: string[]) => ({
    itemList: names.map((name, index) => ({ name, home: { text: `${index}` }, away: { text: `-${index}` } })),
  })
  const { teamForm } = after({
    last3TechStat: items('Shots', 'Fouls', 'Cards'),
    lastTechStat: items('Shots', 'Saves'),
  })
  // Only index 0 has the same name in both lists. Fouls stands against Saves and Cards against
  // nothing, so both drop out.
  expect(teamForm.value).toEqual([{ name: 'Shots', last3: ['0', '-0'], last10: ['0', '-0'] }])
})

type Share = { JQ?: string; time?: string }
// The fractions 15.2% and 15.5% would be equal if they were cut to whole numbers, and 7% against
// 7.0% would differ if they were compared as texts.
test.each<[string, Share[], Share[], [time: string, isHomeHigher: boolean, isAwayHigher: boolean][]]>([
  ['whole shares', [{ JQ: '15%' }], [{ JQ: '9%' }], [['', true, false]]],
  ['fractions', [{ JQ: '15.2%' }], [{ JQ: '15.5%' }], [['', false, true]]],
  ['equal shares', [{ JQ: '7%' }], [{ JQ: '7.0%' }], [['', false, false]]],
  ['no number', [{ JQ: '-' }], [{ JQ: '1%' }], [['', false, true]]],
  [
    'a period of one team',
    [{ time: '0-15' }, { time: '16-30' }],
    [{ time: '0-15' }],
    [['0-15', false, false]],
  ],
  ['other periods', [{ time: '0-15' }], [{ time: '16-30' }], []],
])('The higher share of goals is known: %s', (_, jsqInfoHome, jsqInfoGuest, expected) => {
  const { goalMiss } = after({
    jsq: { jsqList: [{ count: 1, jsqInfoHome, jsqInfoGuest }, { count: 2 as VqEnumCount }] },
  })
  const [shown, unknown] = goalMiss.value
  expect([shown!.type, unknown!.type]).toEqual([GoalMissType.last50, undefined])
  expect(shown!.list.map(({ time, home, away }) => [time, home.isGoalHigher, away.isGoalHigher])).toEqual(
    expected,
  )
})

test.each([
  [VqEnumHalfAll.HA33, 'HalfWinFullWin'],
  [VqEnumHalfAll.HA13, 'HalfDrawFullWin'],
  [VqEnumHalfAll.HA31, 'HalfWinFullDraw'],
  [VqEnumHalfAll.HA00, 'HalfLossFullLoss'],
  [9 as VqEnumHalfAll, undefined],
])('Result %i is %s', (type, name) => {
  const { halfFull } = after({ allhalf: { list: [{ type }] } })
  expect(halfFull.value[0]!.type).toBe(name)
})
