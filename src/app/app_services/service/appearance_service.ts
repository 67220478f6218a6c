/*
 * Keeps the user's choice of theme and language and derives the app's locale from it. The
 * constructor reads the stored choices, setters write them and update the subjects, and a change
 * in another tab makes the service read them again. Each change of language ends in publishLocale,
 * which passes the result to the app service, the message texts and the locale subject. Without a
 * chosen language, the device locales decide, so localeListResolutionCallback has to run before
 * locale has a value.
 */
import { appServicesTexts } from '#/app/app_services/intl/app_services_texts.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { AppLocale, IAppearanceService } from '#/core/contract/appearance_service.ts'
import { currentTexts, messageLocale } from '#/core/intl/texts.ts'
import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { type ThemeMode, themeModes } from '#/core/type/theme_mode.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/**
 * Choices are found again under these names, so renaming one loses what users have stored.
 */
const LocalStorageKey = { themeMode: 'Appearance.themeMode', languageMode: 'Appearance.languageMode' }

/**
 * Read in both directions: publishLocale goes from locale to type, getLanguageLocale from type to
 * locale. The types must therefore stay distinct, and each language type needs an entry.
 */
const languageTypes: Readonly<Record<AppLocale, LanguageType>> = {
  zh_CN: LanguageType.mandarin,
  zh_HK: LanguageType.cantonese,
  zh_crown_CN: LanguageType.crown,
  en: LanguageType.english,
}
const locales = Object.keys(languageTypes) as AppLocale[]

/** The languages that the app can choose by those of the phone. The first one is for phones that have neither. */
const supportedLocales: readonly [AppLocale, ...AppLocale[]] = ['zh_CN', 'zh_HK']

const findLanguageType = enumLookup<LanguageType>(LanguageType)

export class AppearanceService implements IAppearanceService {
  readonly themeMode: SeededSubject<ThemeMode>
  /**
   * Undefined means that the user has chosen nothing and the app follows the phone.
   */
  readonly languageMode: SeededSubject<LanguageType | undefined>
  readonly locale = new ValueSubject<AppLocale>()
  private readonly storage: IStorage
  private readonly appService: IAppService
  private deviceLocales: readonly string[] | undefined

  constructor(storage: IStorage, appService: IAppService) {
    this.storage = storage
    this.appService = appService
    this.themeMode = new ValueSubject(this.storedThemeMode)
    this.languageMode = new ValueSubject(this.storedLanguageMode)
    storage.onChangeElsewhere(LocalStorageKey.themeMode, () => this.themeMode.next(this.storedThemeMode))
    storage.onChangeElsewhere(LocalStorageKey.languageMode, () => {
      this.languageMode.next(this.storedLanguageMode)
      this.publishLocale()
    })
  }

  setThemeMode(mode: ThemeMode): void {
    // Choosing the current mode again writes nothing.
    if (mode === this.themeMode.value) return
    // What is stored is the position in themeModes, so reordering that list would change the
    // meaning of stored choices. The write isn't awaited: the new mode holds for this run even if
    // storing fails.
    void tellUnlessKept(this.storage.putInt(LocalStorageKey.themeMode, themeModes.indexOf(mode)))
    this.themeMode.next(mode)
  }

  setLanguageMode(type: LanguageType): void {
    void tellUnlessKept(this.storage.putInt(LocalStorageKey.languageMode, type))
    // The mode must change before publishLocale, which reads it to find the locale.
    this.languageMode.next(type)
    this.publishLocale()
  }

  /**
   * Chooses the language of the app at its start. It must come before the first request, which tells the servers the
   * language.
   */
  localeListResolutionCallback(deviceLocales: readonly string[]): void {
    this.deviceLocales = deviceLocales
    this.publishLocale()
  }

  getLanguageLocale(type: LanguageType | undefined): AppLocale {
    if (type !== undefined) return locales.find((locale) => languageTypes[locale] === type)!
    for (const deviceLocale of this.deviceLocales ?? []) {
      const [language, ...subtags] = deviceLocale.split('-')
      // The underscore makes the whole language code count, so "z" wouldn't match zh_CN.
      const ofSameLanguage = supportedLocales.filter((locale) => locale.startsWith(`${language}_`))
      // The country is taken from the second part of the locale. That fits supportedLocales, but
      // in zh_crown_CN the second part would be "crown".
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

  private get storedThemeMode(): ThemeMode {
    // A missing entry reads as index 0. An index outside the list gives undefined and so 'system'.
    return themeModes[this.storage.getInt(LocalStorageKey.themeMode, 0)] ?? 'system'
  }

  private get storedLanguageMode(): LanguageType | undefined {
    return findLanguageType(this.storage.getInt(LocalStorageKey.languageMode))
  }

  private publishLocale(): void {
    const locale = this.getLanguageLocale(this.languageMode.value)
    this.appService.setLanguageType(languageTypes[locale])
    messageLocale.next(locale === 'zh_crown_CN' ? 'zh_CN' : locale)
    // Published last, so that listeners to locale find the language type and the message texts
    // already up to date.
    this.locale.next(locale)
  }
}
