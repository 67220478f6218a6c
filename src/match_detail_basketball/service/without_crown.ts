import { LanguageType } from '#/core/type/language_type.ts'

/** Most of basketball's servers don't know the bookmaker's names. */
export const withoutCrown = (language: LanguageType): LanguageType =>
  language === LanguageType.crown ? LanguageType.mandarin : language
