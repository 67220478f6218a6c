import { enumLookup } from '#/framework/vq/enum_lookup.ts'

export enum SportsType {
  football = 1,
  basketball = 2,
}

export namespace SportsType {
  const find = enumLookup<SportsType>(SportsType)

  export function of(value: number): SportsType {
    const member = find(value)
    if (member === undefined) throw new RangeError(`No sport has the value ${value}`)
    return member
  }
}
