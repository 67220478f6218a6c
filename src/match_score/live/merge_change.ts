const isSame = (a: unknown, b: unknown) =>
  a instanceof Date && b instanceof Date ? a.getTime() === b.getTime() : a === b

/**
 * Writes the fields of a change into its match, including absent values. Returns the kinds of the fields that differed,
 * in the order of `fields`. The set is empty if the match was like that already.
 */
export function mergeChange<Change extends object, K>(
  match: Change,
  change: Change,
  fields: readonly (keyof Change)[],
  kindOf: (field: keyof Change, value: Change[keyof Change]) => K,
): Set<K> {
  const kinds = new Set<K>()
  for (const field of fields) {
    const value = change[field]
    if (isSame(match[field], value)) continue
    match[field] = value
    kinds.add(kindOf(field, value))
  }
  return kinds
}
