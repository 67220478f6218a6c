import { fields, type Read } from '#/core/json/read_json.ts'

/**
 * Says how to read each member of a model from a JSON object. If the JSON has another name for a member, that comes
 * first: `{ id: integer, isVip: ['IsVip', flag] }`. A third element can say how the member is written.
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

/**
 * Writes the members of a model to a JSON object. Undefined becomes null, and a date becomes milliseconds since 1970.
 */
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
