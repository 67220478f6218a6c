/*
 * Checks which platform may show the next splash advert, given hours, limits and the adverts
 * already counted. The clock is fixed at noon and each test gets fresh counts in memory, so
 * results depend neither on the time of day nor on each other. Counting isn't awaited, so the
 * tests rely on the memory storage giving back a value right after it is written.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { SplashAdPlatformConfig } from '#/core/contract/ad_platform_model.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'
import { AdCounts } from '#/ui/ad_sdk/ad_counts.ts'
import { choosePlatform, isInTimeRange } from '#/ui/ad_sdk/ad_platform_choice.ts'

const { lingye, taku } = AdPlatform
const { time, turn } = AdPlatformMode

// The start hour is inside, the end hour is not. A window may pass midnight in two ways: as [22,
// 6], or with an end above 24, where 26 means 2 o'clock and adds the hours 0 and 1. Equal hours or
// a missing end give an empty window.
test.each([
  { window: [22, 6], hours: [0, 1, 2, 3, 4, 5, 22, 23] },
  { window: [9, 12], hours: [9, 10, 11] },
  { window: [20, 26], hours: [0, 1, 20, 21, 22, 23] },
  { window: [20, 24], hours: [20, 21, 22, 23] },
  { window: [8, 32], hours: Array.from({ length: 24 }, (_, hour) => hour) },
  { window: [9, 9], hours: [] },
  { window: [9, undefined], hours: [] },
])('the window $window has the hours $hours', ({ window: [start, end], hours }) => {
  const inside = Array.from({ length: 24 }, (_, hour) => hour).filter((hour) =>
    isInTimeRange(hour, start, end),
  )
  expect(inside).toEqual(hours)
})

/**
 * By default a platform is enabled all day and has no requestCount, so each case names only what
 * it changes.
 */
const entry = (platform: AdPlatform, more: Partial<SplashAdPlatformConfig> = {}) => ({
  platform,
  enable: true,
  startHour: 0,
  endHour: 24,
  ...more,
})

let counts: AdCounts
beforeEach(() => {
  // Months count from 0, so this is noon in January. A startHour of 13 is therefore still to come.
  vi.useFakeTimers({ now: new Date(2026, 0, 5, 12) })
  counts = new AdCounts(memoryStorage(), { lastTime: 'last', total: 'total', ofPlatform: 'count' })
})
afterEach(() => void vi.useRealTimers())

// Time mode takes the first usable entry. Turn mode expects the second of two after three adverts,
// but goes to the other one when the second has reached its limit.
test.each([
  { mode: time, platforms: [entry(lingye), entry(taku)], chosen: lingye },
  { mode: time, platforms: [entry(lingye, { enable: false }), entry(taku)], chosen: taku },
  { mode: time, platforms: [entry(lingye, { startHour: 13 }), entry(taku)], chosen: taku },
  { mode: turn, platforms: [entry(lingye), entry(taku)], chosen: taku },
  { mode: turn, platforms: [entry(lingye), entry(taku, { requestCount: 3 })], chosen: lingye },
  // If a platform is listed twice, its first entry sets the limit.
  { mode: time, platforms: [entry(taku, { requestCount: 3 }), entry(taku)], chosen: undefined },
  { mode: turn, platforms: [], chosen: undefined },
  { mode: undefined, platforms: [entry(taku)], chosen: undefined },
])('chooses $chosen of $platforms', ({ chosen, ...model }) => {
  // Three adverts make both the total and the count of taku 3, which exactly uses up a
  // requestCount of 3.
  for (const platform of [taku, taku, taku]) counts.add(platform)
  expect(choosePlatform(model, counts)).toBe(chosen)
})

test('shown adverts count for one day', () => {
  counts.add(taku)
  vi.setSystemTime(new Date(2026, 0, 5, 23, 59))
  counts.startDay()
  expect([counts.total, counts.of(taku)]).toEqual([1, 1])
  // Midnight begins a new day although only a minute has passed, so startDay removes the counts
  // and the time that it kept at 23:59.
  vi.setSystemTime(new Date(2026, 0, 6))
  counts.startDay()
  expect([counts.total, counts.of(taku), counts.lastTime]).toEqual([0, 0, undefined])
})
