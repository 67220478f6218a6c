/** Finds the member that carries a value, or nothing. It becomes the `of` of an enumeration. */
export function enumLookup<M>(members: object): (value: unknown) => M | undefined {
  const values = new Set<unknown>(Object.values(members))
  // A numbered enumeration also lists its members' names, which are no values.
  for (const value of values)
    if (typeof value === 'number') values.delete((members as Record<number, string>)[value])
  return (value) => (values.has(value) ? (value as M) : undefined)
}

/** The same for an enumeration whose users can't do without a member: a value without one throws. */
export function strictEnumLookup<M>(name: string, members: object): (value: unknown) => M {
  const find = enumLookup<M>(members)
  return (value) => {
    const member = find(value)
    if (member === undefined) throw new RangeError(`No ${name} has the value ${value}`)
    return member
  }
}
