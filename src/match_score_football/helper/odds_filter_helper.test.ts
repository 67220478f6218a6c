/*
 * Checks how matches are grouped by their lines and which matches a choice of lines leaves. Both
 * tests use the same four matches, and the second feeds the result of linesOf into
 * getSelectedScheduleIds.
 */
import { expect, test } from 'vitest'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { getSelectedScheduleIds, linesOf } from '#/match_score_football/helper/odds_filter_helper.ts'

/** Each match has an id, the line of its handicap and the line for its goals. */
const schedules = [
  [1, 0.5, 2.5],
  [2, -1, 3],
  [3, undefined, 2.5],
  [4, 0.5, 3],
].map(([id, letGoal, overUnder]) => ({ match: { id, letGoal, overUnder } }) as FootballScheduleModel)

// Matches 1 and 4 share the handicap 0.5, so they form one line with two ids.
test('the lines of a day rise, and the matches without one come last', () => {
  expect(linesOf(schedules)).toEqual({
    letGoalList: [
      { value: -1, scheduleIds: [2] },
      { value: 0.5, scheduleIds: [1, 4] },
      { value: undefined, scheduleIds: [3] },
    ],
    overUnderList: [
      { value: 2.5, scheduleIds: [1, 3] },
      { value: 3, scheduleIds: [2, 4] },
    ],
  })
})

// The ids follow the order of the lines, not of the choice: 0.5 and -1 give 2, 1, 4. A chosen null
// finds the match without a handicap.
test.each([
  { letGoalValues: [0.5], overUnderValues: [], ids: [1, 4] },
  { letGoalValues: [0.5, -1], overUnderValues: [], ids: [2, 1, 4] },
  { letGoalValues: [null], overUnderValues: [], ids: [3] },
  { letGoalValues: [], overUnderValues: [3], ids: [2, 4] },
  { letGoalValues: [0.5], overUnderValues: [3], ids: [4] },
  { letGoalValues: [-1], overUnderValues: [2.5], ids: [] },
  { letGoalValues: [], overUnderValues: [], ids: [] },
])('handicaps $letGoalValues and goals $overUnderValues leave the matches $ids', ({ ids, ...values }) => {
  // The stored id 99 must not turn up, since the result comes from the lines alone.
  expect(getSelectedScheduleIds(linesOf(schedules), { ...values, scheduleIds: [99] })).toEqual(ids)
})
