/** Readers of what a page has sent. They throw for anything else, and the call comes to nothing. */
type Read<T> = (value: unknown) => T

/**
 * Checks without converting: the value comes back as it was, so '120' is never taken for the
 * number 120.
 */
function checked<T>(name: string, isValid: (value: unknown) => boolean): Read<T> {
  return (value) => {
    if (!isValid(value)) throw new TypeError(`Not ${name}`)
    return value as T
  }
}

export const text = checked<string>('a text', (value) => typeof value === 'string')
export const number = checked<number>('a number', (value) => typeof value === 'number')
/**
 * Number.isInteger is false for anything but a number, so this also rejects texts, and 1.5 too.
 */
export const integer = checked<number>('a whole number', Number.isInteger)
export const flag = checked<boolean>('true or false', (value) => typeof value === 'boolean')
export const list = checked<readonly unknown[]>('a list', Array.isArray)
export const fields = checked<Readonly<Record<string, unknown>>>(
  'an object',
  (value) => typeof value === 'object' && value !== null && !Array.isArray(value),
)

/**
 * Only null and undefined are let through. A wrong type still throws.
 */
export const optional =
  <T>(read: Read<T>): Read<T | undefined> =>
  (value) =>
    value === null || value === undefined ? undefined : read(value)
