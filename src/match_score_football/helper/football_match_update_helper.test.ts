/*
 * Checks which kinds of change FootballMatchUpdateHelper.update reports and that it writes the
 * change into the match. Each case lays its own fields over a common match and a common change,
 * runs the update, and then runs it again to see that nothing is left to report.
 */
import { expect, test } from 'vitest'
import type { FootballMatchChangeModel, FootballMatchModel } from '#/match/model/football_match_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { FootballMatchUpdateHelper } from '#/match_score_football/helper/football_match_update_helper.ts'

const { notStarted, firstHalf, half } = FootballMatchStatus
const matchTime = new Date('2024-01-05T19:30:00+08:00')
const match = { id: 1, status: firstHalf, matchTime, homeTeam: '主', awayTeam: '客', matchNo: '周五001' }

// The expected kinds stand in the order of the helper's fields, not in that of the change: the
// last case names the red card first but gets it last. Several changes without a kind of their own
// give a single 'something', as at the kick-off.
test.each<[string, Partial<FootballMatchModel>, Partial<FootballMatchChangeModel>, string[]]>([
  ['what is known', { homeScore: 1 }, { homeScore: 1, matchTime: new Date(matchTime) }, []],
  [
    'the kick-off',
    { status: notStarted },
    { actualStartTime: matchTime, homeScore: 0, awayScore: 0 },
    ['something'],
  ],
  ['a goal before half-time', { homeScore: 0 }, { status: half, homeScore: 1 }, ['something', 'homeScore']],
  ['a goal taken back', { homeScore: 2 }, { homeScore: 1 }, ['homeScore']],
  ['the only goal taken back', { awayScore: 1 }, { awayScore: 0 }, ['something']],
  ['a red card', {}, { awayRedCard: 1 }, ['awayRedCard']],
  ['a red card taken back', { homeRedCard: 1 }, {}, ['something']],
  ['corners that nobody counts any more', { homeCornerKick: 3 }, {}, ['something']],
  [
    'two goals and a card',
    {},
    { homeRedCard: 1, awayScore: 1, homeScore: 1 },
    ['homeScore', 'awayScore', 'homeRedCard'],
  ],
])('A change tells of %s', (_what, before, change, expected) => {
  // A copy, because update writes into the match it is given and the cases share the base.
  const model: FootballMatchModel = { ...match, ...before }
  const told = { id: 1, status: firstHalf, matchTime, ...change }
  expect([...FootballMatchUpdateHelper.update(model, told)]).toEqual(expected)
  // A change doesn't carry matchNo, so the old value has to survive.
  expect(model).toMatchObject({ ...told, matchNo: '周五001' })
  // A count that the change leaves out is cleared, not kept: the 3 corners become undefined.
  expect(model.homeCornerKick).toBeUndefined()
  expect([...FootballMatchUpdateHelper.update(model, told)]).toEqual([])
})
