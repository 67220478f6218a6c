import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { IStorage } from '#/framework/vq/storage.ts'

/** The enumerations that some of the model's fields are members of. */
export type FieldEnums<M> = { readonly [Name in keyof M]?: object }

/**
 * A model of plain values as the phone keeps it. What is missing or can't be read is as in `defaults`: a damaged value
 * must not keep the lists from opening.
 */
export function readStoredModel<M extends object>(
  storage: IStorage,
  storageKey: string,
  defaults: M,
  enums: FieldEnums<M> = {},
): M {
  const stored = readObject(storage, storageKey)
  const model = { ...defaults }
  for (const name of Object.keys(defaults) as (keyof M & string)[]) {
    const value = stored[name] as M[typeof name]
    const members = enums[name]
    const isReadable = members
      ? typeof value === 'number' && enumLookup(members)(value) !== undefined
      : typeof value === typeof defaults[name] && Array.isArray(value) === Array.isArray(defaults[name])
    if (isReadable) model[name] = value
  }
  return model
}

function readObject(storage: IStorage, storageKey: string): Record<string, unknown> {
  try {
    return Object(storage.getJsonObject(storageKey))
  } catch {
    return {}
  }
}
