import type { LanguageType } from '#/core/type/language_type.ts'
import type { ThemeMode } from '#/core/type/theme_mode.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** In "zh_crown_CN" the texts are simplified Chinese, but the match lists use other names. */
export type AppLocale = 'zh_CN' | 'zh_HK' | 'zh_crown_CN' | 'en'

/** The app's theme and language. */
export interface IAppearanceService extends IDispose {
  readonly themeMode: SeededSubject<ThemeMode>
  /** The language that the user has chosen. Undefined if the phone's languages decide. */
  readonly languageMode: SeededSubject<LanguageType | undefined>
  readonly locale: ValueSubject<AppLocale>
  setThemeMode(mode: ThemeMode): void
  setLanguageMode(type: LanguageType): void
  getLanguageLocale(type: LanguageType | undefined): AppLocale
  /** The name of the user's coins. */
  getMonetaryUnit(): string
}
export const IAppearanceService = serviceKey<IAppearanceService>('app_services.IAppearanceService')
