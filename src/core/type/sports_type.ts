import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

export enum SportsType {
  football = 1,
  basketball = 2,
}

export namespace SportsType {
  export const of = strictEnumLookup<SportsType>('sport', SportsType)
}
