/*
 * Tests values for emptiness, compares days, and converts between texts, numbers, colours and
 * Base64. The helpers keep no state. Unusable input ends in one of two ways: the functions that
 * may return `undefined` do so, while `toInt`, `toHexColor` and the decoding of texts throw.
 * Callers choose between them by whether a missing value is normal.
 */
import { base64FromBytes, bytesFromBase64 } from '#/platform/base64.ts'

const isBlank = (text: string) => text.trim() === ''

export const StandardExt = {
  let: <T, R>(value: T, block: (value: T) => R): R => block(value),
  also: <T>(value: T, block: (value: T) => void): T => {
    block(value)
    return value
  },
}

export const DynamicExt = {
  isNullOrEmpty(value: unknown): boolean {
    if (value === null || value === undefined) return true
    if (typeof value === 'string' || Array.isArray(value)) return value.length === 0
    if (value instanceof Map || value instanceof Set) return value.size === 0
    // Typed arrays are judged by their size, without first building a text of all their elements.
    if (ArrayBuffer.isView(value)) return value.byteLength === 0
    // An object without a prototype has no `toString`, so `String(value)` would throw for it. It
    // has to be handled before the last line.
    const prototype = Object.getPrototypeOf(value)
    if (prototype === null || prototype === Object.prototype) return Object.keys(value).length === 0
    // What gets here, such as numbers, booleans and class instances, is judged by its text. 0
    // gives '0' and so isn't empty.
    return String(value) === '' || String(value) === 'null'
  },
  isNotEmpty: (value: unknown): boolean => !DynamicExt.isNullOrEmpty(value),
  isNullOrBlank: (text: string | null | undefined): boolean =>
    text === null || text === undefined || isBlank(text),
}

export const StringExt = {
  // An empty text becomes `undefined` as well, so a caller can supply a default with `??`.
  notEmpty: (text: string | null | undefined): string | undefined => text || undefined,
  notBlank: (text: string | null | undefined): string | undefined =>
    text && !isBlank(text) ? text : undefined,
  /**
   * Turns a colour such as "#FF0066" into a 32-bit number: alpha, red, green, blue. Six digits mean an opaque colour.
   */
  toHexColor(text: string): number {
    const digits = text.toUpperCase().replaceAll('#', '')
    const argb = digits.length === 6 ? `FF${digits}` : digits
    // `parseInt` would ignore everything after the first wrong character, so the whole text is
    // checked here. A text without digits fails too.
    if (!/^[0-9A-F]+$/.test(argb)) throw new SyntaxError(`Not a colour: ${text}`)
    return Number.parseInt(argb, 16)
  },
}

export const DateTimeExt = {
  // Compares two given dates; neither has to be the current day. The getters use the local time
  // zone, so the answer for the same two moments can differ between zones.
  isToday: (date: Date, other: Date): boolean =>
    date.getDate() === other.getDate() &&
    date.getMonth() === other.getMonth() &&
    date.getFullYear() === other.getFullYear(),
}

/** Reads a whole number. Gives nothing for other values, also for a text that only begins with a number. */
export function toIntOrNull(value: string | number | null | undefined): number | undefined {
  // This also refuses NaN and Infinity.
  if (typeof value === 'number') return Number.isInteger(value) ? value : undefined
  if (!value) return undefined
  // This is faster than a regular expression, and match lists have thousands of numbers.
  const number = Number.parseInt(value, 10)
  // The two readings differ if anything but a whole number is there: '2.5' gives 2 and 2.5, '12
  // goals' gives 12 and NaN. Spaces around the number do no harm.
  return number === Number(value) ? number : undefined
}

export function toInt(value: string | number | null | undefined): number {
  const number = toIntOrNull(value)
  // The check is for `undefined` because 0 is a valid result.
  if (number === undefined) throw new SyntaxError(`Not a whole number: ${value}`)
  return number
}

export function toDoubleOrNull(value: string | number | null | undefined): number | undefined {
  // `Number` turns a blank text into 0, so without this line a missing number would look like a
  // real zero.
  if (DynamicExt.isNullOrBlank(value?.toString())) return undefined
  const number = Number(value)
  return Number.isFinite(number) ? number : undefined
}

export const Base64Utils = {
  decodeBytes: bytesFromBase64,
  // With `fatal`, bytes that aren't valid UTF-8 throw a TypeError. Otherwise they would silently
  // become replacement characters.
  decode: (text: string): string =>
    new TextDecoder('utf-8', { fatal: true }).decode(Base64Utils.decodeBytes(text)),
  encodeBytes: base64FromBytes,
  encode: (text: string): string => Base64Utils.encodeBytes(new TextEncoder().encode(text)),
}
