const isSame = (a: unknown, b: unknown) =>
  a instanceof Date && b instanceof Date ? a.getTime() === b.getTime() : a === b

/**
 * Writes the fields of a change into its match, an absent value too. Gives what kinds of changes they were, in the order
 * of the fields: none when the match was like that already.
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
