import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

export enum OddsType {
  /** Odds on the winner, with a handicap. */
  asian = 1,
  /** Odds on the total of the goals or points of both teams. */
  overUnder = 2,
  /** Odds on the winner. */
  europe = 3,
}

export namespace OddsType {
  export const of = strictEnumLookup<OddsType>('kind of odds', OddsType)
}
