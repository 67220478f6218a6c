import { LanguageType } from '#/core/type/language_type.ts'

/** Returns the pronunciation of each character in a name. A character that isn't Chinese is returned as it is. */
type Reader = (name: string) => string[]

let readSyllables: Reader | undefined

/** Finds the letter under which a list sorts and groups a name. */
export const WordHelper = {
  /** Loads the dictionaries, which are large. Await this before the first call of `getFirstLetter`. */
  async prepare(): Promise<void> {
    if (readSyllables) return
    const [{ pinyin }, { Converter }] = await Promise.all([import('pinyin-pro'), import('opencc-js/t2cn')])
    const simplify = Converter({ from: 'hk', to: 'cn' })
    readSyllables = (name) => pinyin(simplify(name), { toneType: 'none', type: 'array' })
  },

  /**
   * The first letter in upper case. For a Chinese name it is that of its pronunciation: 重庆 is under C, although 重 alone
   * is pronounced zhòng.
   */
  getFirstLetter(name: string, language: LanguageType): string {
    if (!name) return name
    if (language === LanguageType.english) return initialOf(name)
    if (!readSyllables) throw new Error('The dictionaries are not loaded: await WordHelper.prepare() first')
    return initialOf(readSyllables(name)[0] ?? name)
  },
}

const initialOf = (text: string): string => String.fromCodePoint(text.codePointAt(0)!).toUpperCase()
