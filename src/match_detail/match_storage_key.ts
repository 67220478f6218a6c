import type { MatchSport } from '#/match_detail/match_sport.ts'

/** The key under which the match pages of one sport store a choice. */
export const matchStorageKey = ({ storageName }: Pick<MatchSport['matches'], 'storageName'>, name: string) =>
  `MatchDetail${storageName}.${name}`
