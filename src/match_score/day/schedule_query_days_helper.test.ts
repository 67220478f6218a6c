/*
 * Checks that a match day begins at 10:30 in Beijing for football and at 13:00 for basketball.
 */
import { expect, test } from 'vitest'
import { SportsType } from '#/core/type/sports_type.ts'
import { ScheduleQueryDaysHelper } from '#/match_score/day/schedule_query_days_helper.ts'

const { football, basketball } = SportsType
/**
 * The fixed offset makes the results independent of the machine's time zone.
 */
const beijing = (time: string) => new Date(`${time}+08:00`)

// Each pair lies one second apart, around the change of day.
test.each([
  { sport: football, now: '2024-05-01T10:29:59', date: '2024-04-30', start: '2024-04-30T10:30:00' },
  { sport: football, now: '2024-05-01T10:30:00', date: '2024-05-01', start: '2024-05-01T10:30:00' },
  { sport: basketball, now: '2024-01-01T12:59:59', date: '2023-12-31', start: '2023-12-31T13:00:00' },
  { sport: basketball, now: '2024-01-01T13:00:00', date: '2024-01-01', start: '2024-01-01T13:00:00' },
])('at $now in Beijing the match day of sport $sport is $date', ({ sport, now, date, start }) => {
  const days = ScheduleQueryDaysHelper.getDays(sport, beijing(now))
  expect(days).toHaveLength(15)
  // Index 7 is the current day, with seven days on either side.
  expect(new Date(days[7]!)).toEqual(beijing(start))
  expect(days[14]! - days[0]!).toBe(14 * 86_400_000)
  expect(ScheduleQueryDaysHelper.getDate(days[7]!).toISOString().slice(0, 10)).toBe(date)
})
