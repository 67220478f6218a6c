import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** The part of the day's matches that a list shows. */
export enum FootballScheduleListType {
  all = 1,
  hot = 2,
  /** The fourteen matches of the pools. */
  zc = 3,
  /** The sports lottery. */
  jc = 4,
  /** The single-match lottery. */
  bd = 5,
  /** The leagues that the user has chosen. */
  custom = 6,
  euroCup = 7,
}

export namespace FootballScheduleListType {
  export const of = strictEnumLookup<FootballScheduleListType>('football list', FootballScheduleListType)
}
