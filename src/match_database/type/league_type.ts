/*
 * Numbers the kinds of league and looks them up strictly by number.
 */
import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

export enum LeagueType {
  league = 1,
  cup = 2,
}

export namespace LeagueType {
  export const of = strictEnumLookup<LeagueType>('kind of league', LeagueType)
}
