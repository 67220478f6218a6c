import type { ValueSubject } from '#/framework/vq/subject.ts'

const isList = (value: unknown) => Array.isArray(value)
const isPlain = (value: unknown): value is Record<string, unknown> =>
  isList(value) || (typeof value === 'object' && value !== null && value.constructor === Object)

/**
 * Gives `now`, but with the old object for every part that hasn't changed since `before`. A row with the same object
 * needn't be drawn again. `now` is changed in place, so it must be a fresh object.
 */
export const keepSame = <T>(before: unknown, now: T): T => shared(before, now) as T

function shared(before: unknown, now: unknown): unknown {
  if (Object.is(before, now)) return now
  if (!isPlain(before) || !isPlain(now) || isList(before) !== isList(now)) return now
  const names = Object.keys(now)
  let isSame = names.length === Object.keys(before).length
  for (const name of names) {
    now[name] = shared(before[name], now[name])
    if (!(name in before) || !Object.is(before[name], now[name])) isSame = false
  }
  return isSame ? before : now
}

/**
 * Sets the subject only if the value differs from the last one. The servers repeat the same values every few seconds.
 */
export function publishNews<T>(subject: ValueSubject<T>, value: T): void {
  const next = keepSame(subject.value, value)
  if (!subject.hasValue || next !== subject.value) subject.next(next)
}

/** Converts each object only once. So an item that stays the same gives the same row. */
export function convertOnce<From extends object, To>(convert: (item: From) => To): (item: From) => To {
  const converted = new WeakMap<From, To>()
  return (item) => {
    if (!converted.has(item)) converted.set(item, convert(item))
    return converted.get(item)!
  }
}
