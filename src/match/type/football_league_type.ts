import { enumLookup } from '#/framework/vq/enum_lookup.ts'

export enum FootballLeagueType {
  league = 1,
  cup = 2,
}

export namespace FootballLeagueType {
  export const of = enumLookup<FootballLeagueType>(FootballLeagueType)
}
