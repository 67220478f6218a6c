import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'

/** The name in the given language. Some names are missing in some languages: then it is the Chinese one. */
export const nameIn = (language: LanguageType, names: Readonly<Record<string, string>>): string =>
  names[LanguageTypeExt.stringValue2(language)] || names.cn || '-'
