import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** Which of the day's matches a list shows. */
export enum BasketballScheduleListType {
  all = 1,
  hot = 2,
  /** Matches in the sports lottery. */
  jc = 3,
  nba = 4,
  cba = 5,
  /** Matches of the leagues that the user has chosen. */
  custom = 6,
}

export namespace BasketballScheduleListType {
  export const of = strictEnumLookup<BasketballScheduleListType>(
    'basketball list',
    BasketballScheduleListType,
  )
}
