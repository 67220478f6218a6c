/*
 * Checks the decoders for text feeds, covering lists, China times and flags, and the removal of
 * bracketed inserts from built-in texts.
 */
import { describe, expect, test } from 'vitest'
import { StrExt } from '#/core/text/str_ext.ts'
import { TextBoolDecoder, TextListDecoder, TextWormDateDecoder } from '#/core/text/text_decoder.ts'

describe('A compact text feed', () => {
  test('gives its records and skips the empty ones', () => {
    const decoder = new TextListDecoder('!', Number)
    expect(decoder.decode('!1!!2!')).toEqual([1, 2])
    expect(decoder.decode('!!')).toEqual([])
    expect(decoder.decode('')).toEqual([])
  })

  // China is 8 hours ahead of UTC, so midnight on 1 January is 16:00 on 31 December. Thirteen
  // digits fall below the accepted range, and a trailing "Z" makes the number NaN.
  test.each([
    ['20240101000000', '2023-12-31T16:00:00.000Z'],
    ['20240229235959', '2024-02-29T15:59:59.000Z'],
    ['20240101000000.25', '2023-12-31T16:00:00.250Z'],
    ['20240101000000,5', '2023-12-31T16:00:00.500Z'],
    ['2024010100000', undefined],
    ['20241301000000', undefined],
    ['20240101250000', undefined],
    ['20240101000000Z', undefined],
    ['2024-01-01 00:00', undefined],
    ['', undefined],
  ])('reads the date "%s" in China time', (text, expected) => {
    expect(TextWormDateDecoder.decodeOrNull(text)?.toISOString()).toBe(expected)
    // Both methods must agree on what is invalid: where decodeOrNull gives undefined, decode
    // throws.
    if (!expected) expect(() => TextWormDateDecoder.decode(text)).toThrow(SyntaxError)
  })

  test.each([
    ['1', true],
    ['0', false],
    ['true', false],
    [' 1', false],
    ['', undefined],
    [undefined, undefined],
  ])('reads the truth value "%s"', (text, expected) => {
    expect(TextBoolDecoder.decodeOrNull(text)).toBe(expected)
  })
})

// An insert needs its own opening and closing hyphen, so "[-]" stays, and it can't span a line
// break.
test.each([
  ['比[-a-]分[-b-]', '比分'],
  ['比[--]分', '比分'],
  ['比[-分', '比[-分'],
  ['比[-]分', '比[-]分'],
  ['比[-a\nb-]分', '比[-a\nb-]分'],
])('"%s" is shown without its inserts', (text, shown) => {
  expect(StrExt.dc(text)).toBe(shown)
})
