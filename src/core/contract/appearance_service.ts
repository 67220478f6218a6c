import type { LanguageType } from '#/core/type/language_type.ts'
import type { ThemeMode } from '#/core/type/theme_mode.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** "zh_crown_CN" is simplified Chinese with other names in the match lists. */
export type AppLocale = 'zh_CN' | 'zh_HK' | 'zh_crown_CN' | 'en'

/** How the app looks and which language it speaks. */
export interface IAppearanceService extends IDispose {
  readonly themeMode: SeededSubject<ThemeMode>
  /** The user's choice; without one the phone's languages decide. */
  readonly languageMode: SeededSubject<LanguageType | undefined>
  readonly locale: ValueSubject<AppLocale>
  setThemeMode(mode: ThemeMode): void
  setLanguageMode(type: LanguageType): void
  getLanguageLocale(type: LanguageType | undefined): AppLocale
  /** The name of the coins. */
  getMonetaryUnit(): string
}
export const IAppearanceService = serviceKey<IAppearanceService>('app_services.IAppearanceService')
