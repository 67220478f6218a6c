import type { ValueSubject } from '#/framework/vq/subject.ts'

const isList = (value: unknown) => Array.isArray(value)
const isPlain = (value: unknown): value is Record<string, unknown> =>
  isList(value) || (typeof value === 'object' && value !== null && value.constructor === Object)

/**
 * `now`, with every part of `before` that it merely repeats: a row that is the same object needs no drawing. It writes
 * into `now`, which must be fresh.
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

/** Servers repeat themselves every few seconds: tells the value only when it differs from the last one. */
export function publishNews<T>(subject: ValueSubject<T>, value: T): void {
  const next = keepSame(subject.value, value)
  if (!subject.hasValue || next !== subject.value) subject.next(next)
}

/** Converts each object only once: what stays the same in a list also stays the same in its rows. */
export function convertOnce<From extends object, To>(convert: (item: From) => To): (item: From) => To {
  const converted = new WeakMap<From, To>()
  return (item) => {
    if (!converted.has(item)) converted.set(item, convert(item))
    return converted.get(item)!
  }
}
