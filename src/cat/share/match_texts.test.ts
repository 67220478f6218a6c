/*
 * Checks in which states a match shows its score and in which it shows VS.
 */
import { expect, test } from 'vitest'
import { scoreText } from '#/cat/share/match_texts.ts'

/**
 * The fields that each match must have. A row adds its own state and scores to them.
 */
const match = { scheduleId: 1, homeTeam: 'A', awayTeam: 'B' }

// State 0, a missing state and a negative one other than -1 give VS even with both scores present.
// So does an ended match with only one score, while 0 to 0 counts as a real result.
test.each([
  ['1 - 0', { matchState: 3, homeScore: 1, awayScore: 0 }],
  ['50 - 48', { matchState: 50, homeScore: 50, awayScore: 48 }],
  ['0 - 0', { matchState: -1, homeScore: 0, awayScore: 0 }],
  ['VS', { matchState: 0, homeScore: 1, awayScore: 0 }],
  ['VS', { matchState: -13, homeScore: 1, awayScore: 0 }],
  ['VS', { matchState: -1, homeScore: 1 }],
  ['VS', { homeScore: 1, awayScore: 0 }],
])('%s for %j', (text, state) => {
  expect(scoreText({ ...match, ...state })).toBe(text)
})
