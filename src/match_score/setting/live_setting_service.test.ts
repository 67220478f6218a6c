/*
 * Checks how the settings of one sport's lists are read, stored, limited by the servers and shared
 * between tabs. `start` puts a real `LiveSettingService` on a storage in memory. A second `start`
 * with the same `phone` acts as a restart of the app, and the two storages from `memoryTabs` act
 * as two open tabs.
 */
import { expect, test } from 'vitest'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { memoryStorage, memoryTabs } from '#/core/storage/memory_storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import {
  defaultLiveSetting,
  LiveSettingService,
  ScheduleListSortType,
} from '#/match_score/setting/live_setting_service.ts'

const storageKey = 'liveSetting'
const controlled = (isOpenScoreOdds: boolean) => ({ isOpenScoreOdds }) as OpenControlModel
/**
 * Resolves in a later task, so that subscribers told asynchronously of a new `openControl` value
 * have run before the test looks.
 */
const told = () => new Promise((resolve) => setTimeout(resolve))

function start(
  isOpenScoreOdds = true,
  phone = new Map<string, string>(),
  channel = 'kairon',
  storage = memoryStorage(phone),
) {
  const openControl = new ValueSubject(controlled(isOpenScoreOdds))
  const service = new LiveSettingService({
    storage,
    storageKey,
    defaults: defaultLiveSetting(channel),
    appConfigService: { openControl } as unknown as IAppConfigService,
  })
  return { service, storage, openControl, phone }
}

test('The first start is in the data mode only on the app’s own channel', () => {
  expect(start().service.settingController.value.isProfessional).toBe(true)
  expect(start(true, new Map(), 'shop').service.settingController.value.isProfessional).toBe(false)
})

test('What is missing or damaged is as at the first start, and the rest stays', () => {
  const { storage, phone } = start()
  // Only `isGoalVibration` is readable here: 9 is no member of the enumeration, and neither a
  // string nor null is a boolean. Its default is false, so true must come from the storage.
  storage.put(storageKey, {
    isGoalVibration: true,
    scheduleListSortType: 9,
    isGoalVoice: 'loud',
    isShowRanking: null,
  })
  expect(start(true, phone).service.settingController.value).toEqual({
    ...defaultLiveSetting('kairon'),
    isGoalVibration: true,
  })
  storage.putString(storageKey, '{')
  expect(start(true, phone).service.settingController.value).toEqual(defaultLiveSetting('kairon'))
})

test('The servers take the data mode away and give it back as the user had it', async () => {
  const { service, storage, openControl, phone } = start(false)
  await told()
  expect(service.settingController.value.isProfessional).toBe(false)
  // Storing the list type must not store that the data mode is off.
  service.setDefaultScheduleListType(3)
  expect(storage.getJsonObject(storageKey)).toMatchObject({
    isProfessional: true,
    defaultScheduleListType: 3,
  })
  expect(start(true, phone).service.settingController.value.defaultScheduleListType).toBe(3)
  openControl.next(controlled(true))
  await told()
  expect(service.settingController.value).toMatchObject({ isProfessional: true, defaultScheduleListType: 3 })

  openControl.next(controlled(false))
  await told()
  // `setSetting` writes the whole current setting, in which the data mode is off at this moment.
  // So it stays off when the servers allow it again.
  service.setSetting({ scheduleListSortType: ScheduleListSortType.league })
  openControl.next(controlled(true))
  await told()
  expect(service.settingController.value).toMatchObject({
    isProfessional: false,
    scheduleListSortType: ScheduleListSortType.league,
  })
})

test('What one tab sets holds in the others, but each lists its own part of the day', () => {
  const [first, second] = memoryTabs()
  const here = start(true, undefined, undefined, first).service
  const there = start(false, undefined, undefined, second).service
  // `here` takes over this change but keeps its own list type, 2. So the next call, with 1, is a
  // real change that gets stored, and `there` in turn keeps its 3.
  there.setDefaultScheduleListType(3)
  here.setDefaultScheduleListType(1)
  here.setSetting({ isVerticalMode: true })
  expect(there.settingController.value).toMatchObject({
    isVerticalMode: true,
    isProfessional: false,
    defaultScheduleListType: 3,
  })
})
