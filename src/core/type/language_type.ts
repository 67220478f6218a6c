import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** The language of the texts. It also decides on the names in the match lists. */
export enum LanguageType {
  english = 4,
  crown = 2,
  cantonese = 1,
  mandarin = 0,
}

export namespace LanguageType {
  export const of = strictEnumLookup<LanguageType>('language', LanguageType)
}

const codes = {
  [LanguageType.english]: 'en',
  [LanguageType.crown]: 'sb',
  [LanguageType.cantonese]: 'hk',
  [LanguageType.mandarin]: 'cn',
} as const

export const LanguageTypeExt = {
  /** The short code of the language, in the paths of text feeds and as the key in lists of names. */
  stringValue2: (language: LanguageType) => codes[language],
  /** Whether the names are in simplified Chinese. For servers that send simplified and traditional names. */
  isSimplified: (language: LanguageType) =>
    language === LanguageType.crown || language === LanguageType.mandarin,
}
