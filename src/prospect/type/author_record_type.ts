import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What a badge says about an author. */
export enum AuthorRecordType {
  leagueWinRate = 0,
  winningStreak = 1,
  recentRecord = 2,
  popularityRank = 3,
  maxWinningStreak = 4,
  profitRate = 5,
}

export namespace AuthorRecordType {
  export const of = enumLookup<AuthorRecordType>(AuthorRecordType)
}
