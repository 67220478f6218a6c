/*
 * Checks the letter under which a name is grouped, for Chinese names in both scripts and for
 * others.
 */
import { beforeAll, describe, expect, test } from 'vitest'
import { WordHelper } from '#/core/text/word_helper.ts'
import { LanguageType } from '#/core/type/language_type.ts'

describe('A name is listed under its letter', () => {
  // Without the loaded dictionaries, getFirstLetter throws for each name that isn't empty, unless
  // the language is English.
  beforeAll(() => WordHelper.prepare())

  test.each([
    ['', LanguageType.mandarin, ''],
    ['英超', LanguageType.mandarin, 'Y'],
    ['重庆力帆', LanguageType.mandarin, 'C'],
    ['重慶力帆', LanguageType.cantonese, 'C'],
    ['廈門', LanguageType.crown, 'X'],
    ['arsenal', LanguageType.mandarin, 'A'],
    ['2联赛', LanguageType.mandarin, '2'],
    ['élan', LanguageType.english, 'É'],
    ['英超', LanguageType.english, '英'],
  ])('%s in language %i under "%s"', (name, language, letter) => {
    expect(WordHelper.getFirstLetter(name, language)).toBe(letter)
  })
})
