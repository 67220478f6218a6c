/** Reads a value of a JSON object, or throws for what it can't be. */
export type Read<T> = (json: unknown) => T

/** The members of a model: the key of each, how it is read, and how it is written where that differs. */
export type JsonMembers = Readonly<
  // biome-ignore lint/suspicious/noExplicitAny: each member has a type of its own.
  Record<string, readonly [key: string, read: Read<any>, write?: (value: any) => unknown]>
>

export type ValuesOf<M extends JsonMembers> = { -readonly [K in keyof M]: ReturnType<M[K][1]> }

export function readMembers<M extends JsonMembers>(members: M, json: unknown): ValuesOf<M> {
  const object = json as Readonly<Record<string, unknown>>
  const values = Object.entries(members).map(([name, [key, read]]) => {
    try {
      return [name, read(object[key])]
    } catch (cause) {
      throw new TypeError(`"${key}" can't be read`, { cause })
    }
  })
  return Object.fromEntries(values)
}

/** Absent values are written as null. */
export function writeMembers<M extends JsonMembers>(
  members: M,
  values: ValuesOf<M>,
): Record<string, unknown> {
  const entries = Object.entries(members).map(([name, [key, , write]]) => {
    const value = values[name]
    return [key, write ? write(value) : (value ?? null)]
  })
  return Object.fromEntries(entries)
}

function checked<T>(isValid: (json: unknown) => boolean): Read<T> {
  return (json) => {
    if (!isValid(json)) throw new TypeError(`Unexpected ${json === null ? 'null' : typeof json}`)
    return json as T
  }
}

export const integer = checked<number>(Number.isInteger)
export const number = checked<number>((json) => typeof json === 'number')
export const text = checked<string>((json) => typeof json === 'string')
export const flag = checked<boolean>((json) => typeof json === 'boolean')
export const texts = checked<string[]>(
  (json) => Array.isArray(json) && json.every((part) => typeof part === 'string'),
)

export const optional =
  <T>(read: Read<T>): Read<T | undefined> =>
  (json) =>
    json === null || json === undefined ? undefined : read(json)

export const orElse =
  <T>(read: Read<T>, fallback: T): Read<T> =>
  (json) =>
    json === null || json === undefined ? fallback : read(json)
