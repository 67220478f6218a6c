/*
 * Checks when a popup advert is due, with a faked clock and storage in memory. A table row replays
 * the earlier showings at their own times, moves the clock to the time of the question and then
 * asks. The last test covers a history that holds only another advert.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PopupAdvertTiming } from '#/app/config/service/popup_advert_timing.ts'
import { AdDisplayFrequencyType } from '#/core/contract/advert_model.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const { none, newInstall, everyStart, everyday, config } = AdDisplayFrequencyType
/**
 * Two showings a day, three hours apart. After one at 09:00, 11:59 is too early and 12:00 is due,
 * and after two the rest of the day is closed.
 */
const limits = { popPerDay: 2, popInterval: 3 }

/**
 * `shown` says when the popup was shown before, `at` when the app asks whether it is due. Both are a day and a time.
 */
test.each([
  { type: none, shown: [], at: '01 09:00', isDue: true },
  { type: none, shown: ['01 09:00'], at: '09 09:00', isDue: false },
  { type: newInstall, shown: ['01 09:00'], at: '09 09:00', isDue: false },
  { type: everyStart, shown: ['01 09:00'], at: '01 09:00', isDue: true },
  { type: everyday, shown: ['01 00:01'], at: '01 23:59', isDue: false },
  { type: everyday, shown: ['01 23:59'], at: '02 00:00', isDue: true },
  { type: undefined, shown: ['01 09:00'], at: '01 09:00', isDue: true },
  { type: config, shown: ['01 09:00'], at: '01 11:59', isDue: false },
  { type: config, shown: ['01 09:00'], at: '01 12:00', isDue: true },
  { type: config, shown: ['01 09:00', '01 12:00'], at: '01 23:00', isDue: false },
  { type: config, shown: ['01 09:00', '01 12:00'], at: '02 00:00', isDue: true },
  { type: config, shown: ['01 09:00', '01 12:00', '02 08:00'], at: '02 11:00', isDue: true },
  { type: config, url: null, shown: ['01 09:00'], at: '09 09:00', isDue: false },
])('A popup of type $type shown at $shown is due at $at: $isDue', ({ type, url, shown, at, isDue }) => {
  const record = new PopupAdvertTiming(memoryStorage(), new TimeService())
  // '01 09:00' becomes 2024-03-01T09:00. Without a zone it is read as local time, so a day in the
  // table ends at local midnight.
  const goTo = (time: string) => vi.setSystemTime(new Date(`2024-03-${time.replace(' ', 'T')}`))
  for (const time of shown) {
    goTo(time)
    record.setDisplayedNow(7)
  }
  goTo(at)
  // A row that leaves out `url` gets 'x'. Only an explicit null makes an advert without one.
  const advert = {
    id: 7,
    url: url === null ? undefined : 'x',
    isOutside: false,
    frequencyType: type,
    config: limits,
  }
  expect(record.isDue(advert)).toBe(isDue)
})

test('A popup for new users comes although others have been shown', () => {
  const record = new PopupAdvertTiming(memoryStorage(), new TimeService())
  // Some showing must be stored first. With an empty history every advert is due, and the second
  // expectation would fail.
  record.setDisplayedNow(7)
  expect(record.isDue({ id: 8, isOutside: false, frequencyType: newInstall })).toBe(true)
  expect(record.isDue({ id: 8, isOutside: false, frequencyType: none })).toBe(false)
})
