import { fields } from '#/core/json/read_json.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { IStorage } from '#/framework/vq/storage.ts'

/** The enumerations of those fields that have one. */
export type FieldEnums<M> = { readonly [Name in keyof M]?: object }

/**
 * Reads a stored model of plain values. Missing and damaged values are taken from `defaults`, because the lists must
 * open even then.
 */
export function readStoredModel<M extends object>(
  storage: IStorage,
  storageKey: string,
  defaults: M,
  enums: FieldEnums<M> = {},
): M {
  const stored = storage.get(storageKey, fields) ?? {}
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
