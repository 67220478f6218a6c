/*
 * Checks the two pure rules of an update: when its dialog may open by itself, and which address
 * its package has. Both tables change one thing at a time against a simple base case.
 */
import { expect, test } from 'vitest'
import { toUpdatePackage } from '#/app/app_update/service/update_package.ts'
import { canShowDialog } from '#/app/app_update/service/update_schedule.ts'
import { UpdateMode } from '#/core/contract/app_version_model.ts'

/**
 * Without a zone the text is read as local time, which matches the local hours that the rule
 * compares.
 */
const day = (text: string) => new Date(`2024-03-${text.replace(' ', 'T')}`)
const date = { mode: UpdateMode.date, intervalMinutes: 0 }

// Windows include their start and exclude their end, so 9 to 21 allows 20:59 but not 21:00. A
// startHour of 20 alone runs until midnight, since the missing end counts as 0.
test.each([
  [{}, '01 12:00', true],
  [{ mode: undefined }, '01 12:00', false],
  [{ mode: UpdateMode.onlyRedPoint }, '01 12:00', false],
  [{ startHour: 9, endHour: 21 }, '01 08:59', false],
  [{ startHour: 9, endHour: 21 }, '01 09:00', true],
  [{ startHour: 9, endHour: 21 }, '01 20:59', true],
  [{ startHour: 9, endHour: 21 }, '01 21:00', false],
  [{ startHour: 22, endHour: 6 }, '01 23:00', true],
  [{ startHour: 22, endHour: 6 }, '01 05:59', true],
  [{ startHour: 22, endHour: 6 }, '01 06:00', false],
  [{ startHour: 22, endHour: 6 }, '01 21:59', false],
  [{ startHour: 0, endHour: 0 }, '01 12:00', false],
  [{ startHour: 20 }, '01 21:00', true],
  [{ startDate: day('01 00:00'), endDate: day('02 00:00') }, '02 00:00', true],
  [{ startDate: day('01 00:00'), endDate: day('02 00:00') }, '02 00:01', false],
  [{ startDate: day('01 00:00') }, '02 00:00', false],
  [{ intervalMinutes: undefined }, '01 12:00', false],
  [{ intervalMinutes: 60, lastShown: '01 11:01' }, '01 12:00', false],
  [{ intervalMinutes: 60, lastShown: '01 11:00' }, '01 12:00', true],
  [{ lastShown: '01 12:01' }, '01 12:00', false],
])('With %o a new version may be announced at %s: %s', (fields, now, expected) => {
  // Without a lastShown the dialog counts as shown at the first midnight, before each of the times
  // tested.
  const { lastShown = '01 00:00', ...setting } = { lastShown: undefined, ...fields }
  expect(canShowDialog({ ...date, ...setting }, day(lastShown), day(now))).toBe(expected)
})

// From "oppomarket" the folder "oppo" remains, while "market" leaves nothing and adds no folder.
// The slash in the query must survive, as only the path is split.
test.each([
  ['https://h/app/kairon.apk', 'kairon', 'https://h/app/kairon.apk', 'kairon.apk'],
  ['https://h/app/kairon.apk', 'market', 'https://h/app/kairon.apk', 'kairon.apk'],
  ['https://h/app/kairon.apk?sign=a/b', 'oppomarket', 'https://h/app/oppo/kairon.apk?sign=a/b', 'kairon.apk'],
  ['https://h/app/../../kairon.apk', 'kairon', 'https://h/kairon.apk', 'kairon.apk'],
  ['https://h/app/..', 'kairon', undefined, undefined],
  ['https://h', 'kairon', undefined, undefined],
  ['file:///data/kairon.apk', 'kairon', undefined, undefined],
  ['kairon.apk', 'kairon', undefined, undefined],
])('The package at %s for %s is %s', (website, channel, url, fileName) => {
  expect(toUpdatePackage(website, channel)).toEqual(url && { url, fileName })
})
