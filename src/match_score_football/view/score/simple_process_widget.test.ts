/*
 * Checks up to which minute the strip is filled for a status and a start time. The current time is
 * passed in as an argument, so no clock has to be faked.
 */
import { expect, test } from 'vitest'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { playedMinutes } from '#/match_score_football/view/score/simple_process_widget.tsx'

const { firstHalf, half, secondHalf, overTime, end } = FootballMatchStatus

// The rows reach both limits of each half: 52 minutes into the first stay at 45, and 60 into the
// second give 94, one less than a finished match. A missing start counts like 0 minutes.
test.each([
  [firstHalf, 0, 1],
  [firstHalf, 30, 30],
  [firstHalf, 52, 45],
  [firstHalf, undefined, 1],
  [half, 3, 45],
  [secondHalf, 0, 46],
  [secondHalf, 3, 48],
  [secondHalf, 60, 94],
  [secondHalf, undefined, 46],
  [overTime, 5, 95],
  [end, undefined, 95],
])(
  'In status %i, %s minutes into the half, the strip is filled up to minute %i',
  (status, passed, minute) => {
    const now = new Date(2024, 0, 5, 21)
    const start = passed === undefined ? undefined : new Date(now.getTime() - passed * 60_000)
    expect(playedMinutes(status, start, now)).toBe(minute)
  },
)
