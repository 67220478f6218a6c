import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** Which matches a team's row in a table counts. */
export enum LeaguePointsKind {
  all = 0,
  home = 1,
  away = 2,
  /** The latest matches. */
  near = 3,
}

export namespace LeaguePointsKind {
  export const of = enumLookup<LeaguePointsKind>(LeaguePointsKind)
}
