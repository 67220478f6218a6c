import { LanguageType } from '#/core/type/language_type.ts'

/** The folders of some files. Others are named after `LanguageTypeExt.stringValue2`, which says "hk" for "big". */
export const fileLanguages = {
  [LanguageType.english]: 'en',
  [LanguageType.crown]: 'sb',
  [LanguageType.cantonese]: 'big',
  [LanguageType.mandarin]: 'cn',
} as const
