/*
 * Checks how AppService puts its identity together from the phone's answers, using disturb to
 * replace, fail or hang single calls. One test covers the normal answers, the other a start with
 * some of them missing.
 */
import { expect, test, vi } from 'vitest'
import { AppService } from '#/core/service/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { device } from '#/platform/device.ts'
import { packageInfo } from '#/platform/package_info.ts'
import { disturb } from '#/platform/port.ts'

test('The app knows its app store, its version and its phone', async () => {
  disturb(device, 'getDescription', { answer: { model: 'P1', sdkLevel: 34, release: '14' } })
  disturb(packageInfo, 'getChannel', { answer: '' })
  const app = await AppService.create()
  expect(app.device).toBe('MODEL:P1,SDK:34,VERSION:14,channel:kairon')
  expect(app.toJson()).toEqual({
    ravelleType: '1',
    channel: 'kairon',
    appName: 'Kairon',
    packageName: 'example.kairon.app',
    versionName: '1.0.0',
    versionCode: '100',
    languageType: null,
  })
  app.setLanguageType(LanguageType.mandarin)
  // The value of mandarin is 0, so toJson must replace only null and undefined by null, not every
  // falsy value.
  expect(app.toJson()).toMatchObject({ languageType: 0 })
  // The channel is read in create alone, so the app made above keeps its old one and a second has
  // to be created.
  disturb(packageInfo, 'getChannel', { answer: 'googleplay1' })
  expect((await AppService.create()).isGooglePlayChannel()).toBe(true)
  vi.spyOn(console, 'debug').mockImplementation(() => {})
  disturb(packageInfo, 'getAppIcon', { fail: new Error('No icon') })
  expect(await app.getAppIcon()).toBeUndefined()
})

test('The app also starts if the phone doesn’t tell its model or app store', async () => {
  // This answer never comes. The test sets no fake timers, so create waits out its time limit
  // before it goes on with blanks.
  disturb(device, 'getDescription', { hang: true })
  disturb(packageInfo, 'getChannel', { fail: new Error('No channel') })
  const app = await AppService.create()
  expect(app.versionName).toBe('1.0.0')
  expect(app.device).toBe('MODEL:,SDK:,VERSION:,channel:kairon')
})
