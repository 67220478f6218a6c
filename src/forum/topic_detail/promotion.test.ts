/*
 * Checks both edges of the daily closing window in Beijing time, with a window that runs past
 * midnight and one that begins at midnight.
 */
import { expect, test } from 'vitest'
import type { ForumConfigModel } from '#/forum/model/forum_config_model.ts'
import { isPromotionClosed } from '#/forum/topic_detail/promotion.ts'

test.each([
  { begin: 22, hours: 10, open: '21:59', closed: '22:00' },
  { begin: 22, hours: 10, open: '08:01', closed: '08:00' },
  { begin: 22, hours: 10, open: '12:00', closed: '03:00' },
  { begin: 0, hours: 8, open: '23:59', closed: '00:00' },
  { begin: 0, hours: 8, open: '08:01', closed: '07:00' },
])('closed for $hours hours from $begin o’clock in Beijing: at $closed, but not at $open', (row) => {
  const config = { closeThemeAdBegin: row.begin, closeThemeAdHours: row.hours } as ForumConfigModel
  // The fixed offset of +08:00 makes the cases independent of the time zone in which the tests
  // run.
  const isClosedAt = (time: string) => isPromotionClosed(config, new Date(`2026-12-31T${time}+08:00`))
  expect([isClosedAt(row.open), isClosedAt(row.closed)]).toEqual([false, true])
})
