/*
 * Checks how the choice of theme and language is made, stored and handed on. A map called phone
 * stands for the storage that outlives the app, so a second call of start over the same map acts
 * as a restart. The helper also replaces appService, so the tests read the language type from the
 * latest start. Other tests use linked tabs, or a storage that rejects each access.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { AppearanceService } from '#/app/app_services/service/appearance_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { messageLocale } from '#/core/intl/texts.ts'
import { AppService } from '#/core/service/app_service.ts'
import { LocalStorage } from '#/core/storage/local_storage.ts'
import { memoryStorage, memoryTabs } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import type { IStorage } from '#/framework/vq/storage.ts'

const { mandarin, cantonese, crown, english } = LanguageType

let phone: Map<string, string>
let appService: AppService

/** Starts the app on a phone with these languages. */
function start(...languages: string[]) {
  return startWith(memoryStorage(phone), ...languages)
}

function startWith(storage: IStorage, ...languages: string[]) {
  appService = new AppService({
    channel: '',
    appName: '',
    packageName: '',
    versionName: '',
    versionCode: '',
    device: '',
  })
  const service = new AppearanceService(storage, appService)
  // The locale has no value until this call, because the constructor of the service publishes
  // none.
  service.localeListResolutionCallback(languages)
  return service
}

beforeEach(() => {
  phone = new Map()
})

// Device languages are tried in order. For en-US and zh-HK the first matches no supported locale,
// so the second decides and gives zh_HK. In zh-Hant-HK the country is found behind the script
// subtag. For zh-TW no country fits, so the first locale of the same language, zh_CN, is taken. An
// empty list ends at the same default.
test.each([
  [['en-US', 'zh-HK'], 'zh_HK', cantonese],
  [['zh-Hant-HK', 'zh-CN'], 'zh_HK', cantonese],
  [['zh-TW'], 'zh_CN', mandarin],
  [['zh'], 'zh_CN', mandarin],
  [['en-US', 'ja-JP'], 'zh_CN', mandarin],
  [[], 'zh_CN', mandarin],
])('On a phone that speaks %j the app speaks %s', (languages, locale, type) => {
  const service = start(...languages)
  expect(service.locale.value).toBe(locale)
  expect(service.languageMode.value).toBeUndefined()
  expect(appService.languageType.value).toBe(type)
})

// The crown language is the row where the two locales differ: the app's locale is zh_crown_CN,
// while the messages use the zh_CN texts.
test.each([
  [english, 'en', 'en', '球币'],
  [crown, 'zh_crown_CN', 'zh_CN', '球币'],
  [cantonese, 'zh_HK', 'zh_HK', '球幣'],
])('The chosen language %i holds at once and after a restart', (type, locale, texts, unit) => {
  const service = start('zh-CN')
  service.setLanguageMode(type)
  for (const each of [service, start('zh-CN')]) {
    expect([each.locale.value, each.languageMode.value]).toEqual([locale, type])
    expect([appService.languageType.value, messageLocale.value]).toEqual([type, texts])
    expect(each.getMonetaryUnit()).toBe(unit)
  }
})

test('The chosen theme holds after a restart; a damaged choice is ignored', () => {
  start().setThemeMode('dark')
  expect(start().themeMode.value).toBe('dark')
  const storage = memoryStorage(phone)
  // The number 3 is neither an index of a theme mode nor a language type. The theme then falls
  // back to 'system', and the language follows the phone again.
  storage.putInt('Appearance.themeMode', 3)
  storage.putInt('Appearance.languageMode', 3)
  const damaged = start('zh-HK')
  expect([damaged.themeMode.value, damaged.languageMode.value]).toEqual(['system', undefined])
})

test('What one tab sets holds in the others', () => {
  const [here, there] = memoryTabs().map((storage) => startWith(storage, 'zh-CN'))
  here!.setThemeMode('dark')
  here!.setLanguageMode(cantonese)
  expect(there!.themeMode.value).toBe('dark')
  // Each service has its own locale subject, so this value proves that the listener in the second
  // tab publishes the locale and doesn't merely update languageMode.
  expect(there!.locale.value).toBe('zh_HK')
})

test('The user is told when a choice won’t last after a restart', async () => {
  const show = vi.fn()
  const container = new InjectorObjectContainer()
  container.registerSingleton(IToastService, () => ({ show }))
  // The service gets no toast service of its own, so the mock can be reached only through this
  // container. It must be in use before the write fails.
  Ioc.use(container)
  const full = () => Promise.reject(new Error('The phone is full'))
  const service = startWith(new LocalStorage({ readAll: full, write: full, remove: full }, new Map()))
  service.setThemeMode('dark')
  expect(service.themeMode.value).toBe('dark')
  // The theme changes at once, while the rejected write is reported later, so the message has to
  // be awaited.
  await vi.waitFor(() =>
    expect(show).toHaveBeenCalledWith(expect.stringContaining('存储空间'), expect.anything()),
  )
})
