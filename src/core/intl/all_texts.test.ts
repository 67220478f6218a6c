import { Converter } from 'opencc-js'
import { expect, it } from 'vitest'
import type { Texts } from '#/core/intl/texts.ts'

const files = import.meta.glob<Record<string, Texts<Record<string, unknown>>>>('/src/**/*texts.ts', {
  eager: true,
})

const toTraditional = Converter({ from: 'cn', to: 'hk' })
const toSimplified = Converter({ from: 'hk', to: 'cn' })
const isSimplified = (letter: string) => toTraditional(letter) !== letter && toSimplified(letter) === letter

/** A language is named in its own letters. */
const ownName = '简体'

const tables = Object.values(files).flatMap((file) => Object.values(file))

it('traditional texts have no simplified letters', () => {
  const mixed = tables.flatMap(({ zh_HK = {} }) =>
    Object.entries(zh_HK).filter(([, text]) => text !== ownName && [...String(text)].some(isSimplified)),
  )
  expect(tables.length).toBeGreaterThan(50)
  expect(mixed.map(([name, text]) => `${name}: ${text}`)).toEqual([])
})

// The titles of a table's columns are one text, with "$$" or with commas but no blanks between them.
it('a table has as many titles in each language', () => {
  const partsOf = (text: unknown) => (typeof text === 'string' ? text.split(/,(?! )|\$\$/).length : 1)
  const uneven = tables.flatMap(({ zh_CN = {}, zh_HK = {}, en = {} }) =>
    Object.keys(zh_CN).filter(
      (name) => new Set([zh_CN, zh_HK, en].map((texts) => partsOf(texts[name]))).size > 1,
    ),
  )
  expect(uneven).toEqual([])
})
