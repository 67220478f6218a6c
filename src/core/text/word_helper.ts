import { LanguageType } from '#/core/type/language_type.ts'

/** The readings of a name, one a character; what is no Chinese character stands for itself. */
type Reader = (name: string) => string[]

let readSyllables: Reader | undefined

/** The letters under which lists sort and group names. */
export const WordHelper = {
  /** Loads the dictionaries, which are large. A list awaits this before it asks for its first letter. */
  async prepare(): Promise<void> {
    if (readSyllables) return
    const [{ pinyin }, { Converter }] = await Promise.all([import('pinyin-pro'), import('opencc-js/t2cn')])
    const simplify = Converter({ from: 'hk', to: 'cn' })
    readSyllables = (name) => pinyin(simplify(name), { toneType: 'none', type: 'array' })
  },

  /** The initial in upper case, for Chinese names that of their reading: 重庆 is under C, though 重 alone is zhòng. */
  getFirstLetter(name: string, language: LanguageType): string {
    if (!name) return name
    if (language === LanguageType.english) return initialOf(name)
    if (!readSyllables) throw new Error('The dictionaries are not loaded: await WordHelper.prepare() first')
    return initialOf(readSyllables(name)[0] ?? name)
  },
}

const initialOf = (text: string): string => String.fromCodePoint(text.codePointAt(0)!).toUpperCase()
