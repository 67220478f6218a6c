/*
 * Checks the wording of event times against a clock fixed at the morning of 2 January 2026.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { dayTimeText } from '#/core/text/day_time_text.ts'

afterEach(() => void vi.useRealTimers())

test.each([
  ['2026-01-02T00:05', '今天00:05'],
  ['2026-01-01T23:59', '昨天23:59'],
  ['2025-12-31T23:59', '2025/12/31 23:59'],
  ['2026-03-07T09:05', '03/07 09:05'],
])('%s', (time, text) => {
  // Both sides are parsed as local time, so the table holds in any time zone.
  vi.useFakeTimers({ now: new Date('2026-01-02T09:00') })
  expect(dayTimeText(new Date(time), { today: '今天', yesterday: '昨天', separator: '/' })).toBe(text)
})
