/** Makes the function `of` of an enumeration. It finds the member with a certain value, or nothing. */
export function enumLookup<M>(members: object): (value: unknown) => M | undefined {
  const values = new Set<unknown>(Object.values(members))
  // At run time, an enumeration with numbers also contains the names of its members. They are no values.
  for (const value of values)
    if (typeof value === 'number') values.delete((members as Record<number, string>)[value])
  return (value) => (values.has(value) ? (value as M) : undefined)
}

/** Like `enumLookup`, but the function throws if no member has the value. */
export function strictEnumLookup<M>(name: string, members: object): (value: unknown) => M {
  const find = enumLookup<M>(members)
  return (value) => {
    const member = find(value)
    if (member === undefined) throw new RangeError(`No ${name} has the value ${value}`)
    return member
  }
}
