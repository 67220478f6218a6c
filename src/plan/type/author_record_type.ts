import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The kinds of records that an author can have. */
export enum AuthorRecordType {
  winRateW1 = 1,
  winningStreak = 2,
  recentRecord = 3,
  profitRate = 4,
  historyWinningStreak = 5,
}

export namespace AuthorRecordType {
  export const of = enumLookup<AuthorRecordType>(AuthorRecordType)
}
