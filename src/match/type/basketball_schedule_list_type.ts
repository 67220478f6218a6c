import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** The part of the day's matches that a list shows. */
export enum BasketballScheduleListType {
  all = 1,
  hot = 2,
  /** The sports lottery. */
  jc = 3,
  nba = 4,
  cba = 5,
  /** The leagues that the user has chosen. */
  custom = 6,
}

export namespace BasketballScheduleListType {
  export const of = strictEnumLookup<BasketballScheduleListType>(
    'basketball list',
    BasketballScheduleListType,
  )
}
