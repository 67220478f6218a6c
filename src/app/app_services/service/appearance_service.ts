import { appServicesTexts } from '#/app/app_services/intl/app_services_texts.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { AppLocale, IAppearanceService } from '#/core/contract/appearance_service.ts'
import { currentTexts, messageLocale } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { type ThemeMode, themeModes } from '#/core/type/theme_mode.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

const LocalStorageKey = { themeMode: 'Appearance.themeMode', languageMode: 'Appearance.languageMode' }

const languageTypes: Readonly<Record<AppLocale, LanguageType>> = {
  zh_CN: LanguageType.mandarin,
  zh_HK: LanguageType.cantonese,
  zh_crown_CN: LanguageType.crown,
  en: LanguageType.english,
}
const locales = Object.keys(languageTypes) as AppLocale[]

/** What a phone's languages can lead to. The first is for phones that speak none of them. */
const supportedLocales: readonly [AppLocale, ...AppLocale[]] = ['zh_CN', 'zh_HK']

const findLanguageType = enumLookup<LanguageType>(LanguageType)

export class AppearanceService implements IAppearanceService {
  readonly themeMode: SeededSubject<ThemeMode>
  readonly languageMode: SeededSubject<LanguageType | undefined>
  readonly locale = new ValueSubject<AppLocale>()
  private readonly storage: IStorage
  private readonly appService: IAppService
  private deviceLocales: readonly string[] | undefined

  constructor(storage: IStorage, appService: IAppService) {
    this.storage = storage
    this.appService = appService
    this.themeMode = new ValueSubject(themeModes[storage.getInt(LocalStorageKey.themeMode, 0)] ?? 'system')
    this.languageMode = new ValueSubject(findLanguageType(storage.getInt(LocalStorageKey.languageMode)))
  }

  setThemeMode(mode: ThemeMode): void {
    if (mode === this.themeMode.value) return
    this.storage.putInt(LocalStorageKey.themeMode, themeModes.indexOf(mode))
    this.themeMode.next(mode)
  }

  setLanguageMode(type: LanguageType): void {
    this.storage.putInt(LocalStorageKey.languageMode, type)
    this.languageMode.next(type)
    this.publishLocale()
  }

  /** Settles the language of the start. The first requests already tell it to the servers. */
  localeListResolutionCallback(deviceLocales: readonly string[]): void {
    this.deviceLocales = deviceLocales
    this.publishLocale()
  }

  getLanguageLocale(type: LanguageType | undefined): AppLocale {
    if (type !== undefined) return locales.find((locale) => languageTypes[locale] === type)!
    for (const deviceLocale of this.deviceLocales ?? []) {
      const [language, ...subtags] = deviceLocale.split('-')
      const ofSameLanguage = supportedLocales.filter((locale) => locale.startsWith(`${language}_`))
      const ofSameCountry = ofSameLanguage.find((locale) => subtags.includes(locale.split('_')[1]!))
      const locale = ofSameCountry ?? ofSameLanguage[0]
      if (locale) return locale
    }
    return supportedLocales[0]
  }

  getMonetaryUnit(): string {
    return currentTexts(appServicesTexts).ballDefaultMonetaryUnit
  }

  dispose(): void {
    for (const subject of [this.themeMode, this.languageMode, this.locale]) subject.close()
  }

  private publishLocale(): void {
    const locale = this.getLanguageLocale(this.languageMode.value)
    this.appService.setLanguageType(languageTypes[locale])
    messageLocale.next(locale === 'zh_crown_CN' ? 'zh_CN' : locale)
    this.locale.next(locale)
  }
}
