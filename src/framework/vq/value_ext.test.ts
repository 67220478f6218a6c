/*
 * Checks the value helpers with tables of inputs, most of them edge cases: falsy values that
 * aren't empty, texts that are partly numbers, and moments on both sides of midnight.
 */
import { describe, expect, test } from 'vitest'
import {
  Base64Utils,
  DateTimeExt,
  DynamicExt,
  StringExt,
  toDoubleOrNull,
  toIntOrNull,
} from '#/framework/vq/value_ext.ts'

/**
 * As an instance of a class, this isn't treated as a plain object. It gets as far as the
 * comparison of its text with 'null'.
 */
const speaksNull = new (class {
  toString = () => 'null'
})()

describe('tells what is empty', () => {
  const empty = [
    undefined,
    null,
    '',
    [],
    {},
    Object.create(null),
    new Map(),
    new Set(),
    new Uint8Array(),
    speaksNull,
  ]
  test.each(empty)('%o is', (value) => expect(DynamicExt.isNullOrEmpty(value)).toBe(true))
  // The size decides, not the content, so one undefined element or key is enough to be full. Zero
  // and false are values too.
  const full = [0, false, ' ', [undefined], { a: undefined }, new Set([0]), new Date(0)]
  test.each(full)('%o is not', (value) => expect(DynamicExt.isNotEmpty(value)).toBe(true))
})

test.each([
  { text: undefined, notBlank: undefined },
  { text: ' \t\n\u3000', notBlank: undefined },
  { text: ' a ', notBlank: ' a ' },
  { text: 'null', notBlank: 'null' },
])('takes "$text" for $notBlank', ({ text, notBlank }) => {
  expect(StringExt.notBlank(text)).toBe(notBlank)
  expect(DynamicExt.isNullOrBlank(text)).toBe(notBlank === undefined)
})

// Six digits get FF in front as alpha. Eight digits stay as they are, and 0x80000000 must not turn
// negative.
test.each([
  ['#e23f23', 0xffe23f23],
  ['E23F23', 0xffe23f23],
  ['80000000', 0x80000000],
  ['fff', 0xfff],
])('reads the colour %s', (text, colour) => expect(StringExt.toHexColor(text)).toBe(colour))

test('refuses a text that is no colour', () => {
  // `parseInt` alone would stop at the "g" and return a number made of the digits before it.
  expect(() => StringExt.toHexColor('e23f2g')).toThrow(SyntaxError)
})

// Months count from 0, so 4 is May. The second pair is two minutes apart but crosses midnight.
test.each([
  [new Date(2024, 4, 1, 0, 0), new Date(2024, 4, 1, 23, 59), true],
  [new Date(2024, 4, 1, 23, 59), new Date(2024, 4, 2, 0, 1), false],
  [new Date(2024, 4, 1), new Date(2024, 5, 1), false],
  [new Date(2024, 4, 1), new Date(2023, 4, 1), false],
])('%s and %s fall on one day: %s', (date, other, isOneDay) => {
  expect(DateTimeExt.isToday(date, other)).toBe(isOneDay)
})

// '1e3' is no whole number here because `parseInt` reads 1 where `Number` reads 1000. '1e999'
// overflows to Infinity, which both functions refuse.
test.each([
  ['12', 12, 12],
  ['-3', -3, -3],
  ['2.5', undefined, 2.5],
  ['1e3', undefined, 1000],
  ['1e999', undefined, undefined],
  ['12 goals', undefined, undefined],
  [' ', undefined, undefined],
  [undefined, undefined, undefined],
])('reads the number %s', (text, whole, real) => {
  expect(toIntOrNull(text)).toBe(whole)
  expect(toDoubleOrNull(text)).toBe(real)
})

test('a text survives Base64 and back', () => {
  // Base64 works on bytes, so the text becomes UTF-8 first. For example, 进 takes three bytes and
  // gives "6L+b".
  expect(Base64Utils.encode('进球 ⚽')).toBe('6L+b55CDIOKavQ==')
  expect(Base64Utils.decode('6L+b55CDIOKavQ==')).toBe('进球 ⚽')
})
