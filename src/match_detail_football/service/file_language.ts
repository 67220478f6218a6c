import { LanguageType } from '#/core/type/language_type.ts'

/**
 * The languages in the names of some folders. Other folders use `LanguageTypeExt.stringValue2`, which has "hk" instead
 * of "big".
 */
export const fileLanguages = {
  [LanguageType.english]: 'en',
  [LanguageType.crown]: 'sb',
  [LanguageType.cantonese]: 'big',
  [LanguageType.mandarin]: 'cn',
} as const
