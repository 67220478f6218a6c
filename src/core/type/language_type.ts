import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** The interface language, or the set of names that the match lists use. */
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
  /** The short code in the paths of text feeds and the keys of name maps. */
  stringValue2: (language: LanguageType) => codes[language],
  /** Whether its names are in simplified Chinese, where servers send them in both scripts. */
  isSimplified: (language: LanguageType) =>
    language === LanguageType.crown || language === LanguageType.mandarin,
}
