import type { MatchSport } from '#/match_detail/match_sport.ts'

/** Where the match pages of one sport keep a choice. */
export const matchStorageKey = ({ storageName }: Pick<MatchSport['matches'], 'storageName'>, name: string) =>
  `MatchDetail${storageName}.${name}`
