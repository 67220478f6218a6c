import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'

/** The servers don't know every name in every language. */
export const nameIn = (language: LanguageType, names: Readonly<Record<string, string>>): string =>
  names[LanguageTypeExt.stringValue2(language)] || names.cn || '-'
