import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** Finds the member that carries a code. A code without one throws. */
export function strictEnumLookup<M>(name: string, members: object): (code: number) => M {
  const find = enumLookup<M>(members)
  return (code) => {
    const member = find(code)
    if (member === undefined) throw new RangeError(`No ${name} has the code ${code}`)
    return member
  }
}
