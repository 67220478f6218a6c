import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

export enum OddsType {
  /** On the winner, with a handicap. */
  asian = 1,
  /** On the goals or points of both sides together. */
  overUnder = 2,
  /** On the winner. */
  europe = 3,
}

export namespace OddsType {
  export const of = strictEnumLookup<OddsType>('kind of odds', OddsType)
}
