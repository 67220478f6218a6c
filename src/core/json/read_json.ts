import { convertReadable } from '#/core/text/convert_readable.ts'

/** Reads a value from parsed JSON. Throws if the value has the wrong type. */
export type Read<T> = (json: unknown) => T

function checked<T>(name: string, isValid: (json: unknown) => boolean): Read<T> {
  return (json) => {
    if (!isValid(json)) throw new TypeError(`Not ${name}`)
    return json as T
  }
}

export const integer = checked<number>('a whole number', Number.isInteger)
/** JSON can contain a number that is too large for JavaScript, such as 1e999. It would be shown as "Infinity". */
export const number = checked<number>('a number', Number.isFinite)
export const text = checked<string>('a text', (json) => typeof json === 'string')
export const flag = checked<boolean>('true or false', (json) => typeof json === 'boolean')
export const list = checked<readonly unknown[]>('a list', Array.isArray)
export const fields = checked<Readonly<Record<string, unknown>>>(
  'an object',
  (json) => typeof json === 'object' && json !== null && !Array.isArray(json),
)

/** Reads a date from milliseconds since 1970. */
export const time: Read<Date> = (json) => {
  const date = new Date(integer(json))
  if (Number.isNaN(date.getTime())) throw new TypeError('Not a time')
  return date
}

/** Reads a list. Entries that can't be read are left out. */
export const listOf =
  <T>(read: Read<T>): Read<T[]> =>
  (json) =>
    convertReadable(list(json), read)

/** Reads an object whose names aren't known beforehand, such as ids. */
export const recordOf =
  <T>(read: Read<T>): Read<Record<string, T>> =>
  (json) =>
    Object.fromEntries(Object.entries(fields(json)).map(([name, value]) => [name, read(value)]))

export const texts: Read<string[]> = (json) => list(json).map(text)

export const orElse =
  <T, F>(read: Read<T>, fallback: F): Read<T | F> =>
  (json) =>
    json === null || json === undefined ? fallback : read(json)

export const optional = <T>(read: Read<T>): Read<T | undefined> => orElse(read, undefined)

/** Reads a text. An empty text becomes undefined. */
export const filledText: Read<string | undefined> = (json) => optional(text)(json) || undefined
