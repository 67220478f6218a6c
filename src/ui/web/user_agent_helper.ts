/*
 * Builds the bracketed list of app details for the user agent from the app's version, channel,
 * language and theme.
 */
import { buildSettings } from '#/core/config/build_settings.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { ThemeMode } from '#/core/type/theme_mode.ts'

export interface AppInfo {
  readonly versionName: string
  readonly channel: string
  readonly languageType: LanguageType | undefined
  readonly themeMode: ThemeMode
}

/**
 * The `satisfies` check demands a code for each theme mode, so a new mode can't be forgotten here.
 */
const themeCodes = { system: 0, light: 1, dark: 2 } satisfies Record<ThemeMode, number>

export const UserAgentHelper = {
  /** The part of the user agent by which web pages recognise the app. */
  appInfo({ versionName, channel, languageType = LanguageType.mandarin, themeMode }: AppInfo): string {
    // The parts have no names, so their position is their meaning. In dark mode the last two are
    // 2;2.
    const parts = [
      buildSettings.userAgentProduct,
      1,
      versionName,
      channel,
      languageType,
      themeCodes[themeMode],
      2,
    ]
    return `(${parts.join(';')})`
  },
}
