import { LanguageType } from '#/core/type/language_type.ts'

/** The language for most of basketball's servers. They don't know the variant with the bookmaker's names. */
export const withoutCrown = (language: LanguageType): LanguageType =>
  language === LanguageType.crown ? LanguageType.mandarin : language
