import { enumLookup, strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

export enum SportsType {
  football = 1,
  basketball = 2,
}

export namespace SportsType {
  export const of = strictEnumLookup<SportsType>('sport', SportsType)

  /** Returns undefined for a sport that this version of the app doesn't know. */
  export const ofOrNull = enumLookup<SportsType>(SportsType)
}
