import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** The tabs of the page on which users choose their own leagues: the chosen leagues, and all leagues. */
export enum LeagueSelectPageType {
  custom = 1,
  mark = 2,
}

export namespace LeagueSelectPageType {
  export const of = strictEnumLookup<LeagueSelectPageType>('league selection', LeagueSelectPageType)
}
