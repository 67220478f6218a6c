import { enumLookup } from '#/framework/vq/enum_lookup.ts'

export enum AdPlatform {
  lingye = 'lingye',
  taku = 'taku',
}

export namespace AdPlatform {
  const find = enumLookup<AdPlatform>(AdPlatform)

  export function of(value: string): AdPlatform {
    const member = find(value)
    if (member === undefined) throw new RangeError(`No advertising platform is called ${value}`)
    return member
  }
}
