import { fields, type Read } from '#/core/json/read_json.ts'

/**
 * How each member of a model is read from a JSON object. One whose key isn't its name has it in front, and may also say
 * how it is written: `{ id: integer, isVip: ['IsVip', flag] }`.
 */
export type JsonMembers = Readonly<
  // biome-ignore lint/suspicious/noExplicitAny: each member has a type of its own.
  Record<string, Read<any> | readonly [key: string, read: Read<any>, write?: (value: any) => unknown]>
>

export type ValuesOf<M extends JsonMembers> = {
  -readonly [K in keyof M]: M[K] extends Read<infer T> | readonly [string, Read<infer T>, ...unknown[]]
    ? T
    : never
}

export function readMembers<M extends JsonMembers>(members: M, json: unknown): ValuesOf<M> {
  const object = fields(json)
  const values = Object.entries(members).map(([name, member]) => {
    const [key, read] = typeof member === 'function' ? [name, member] : member
    try {
      return [name, read(object[key])]
    } catch (cause) {
      throw new TypeError(`"${key}" can't be read`, { cause })
    }
  })
  return Object.fromEntries(values)
}

/** An absent value is written as null, a time in milliseconds since 1970. */
export function writeMembers<M extends JsonMembers>(
  members: M,
  values: Partial<ValuesOf<M>>,
): Record<string, unknown> {
  const entries = Object.entries(members).map(([name, member]) => {
    const [key, , write = writeValue] = typeof member === 'function' ? [name] : member
    return [key, write(values[name])]
  })
  return Object.fromEntries(entries)
}

const writeValue = (value: unknown) => (value instanceof Date ? value.getTime() : (value ?? null))
