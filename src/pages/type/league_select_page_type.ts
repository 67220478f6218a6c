import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** What the leagues are chosen for. */
export enum LeagueSelectPageType {
  custom = 1,
  mark = 2,
}

export namespace LeagueSelectPageType {
  export const of = strictEnumLookup<LeagueSelectPageType>('league selection', LeagueSelectPageType)
}
