import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** Which of the day's matches a list shows. */
export enum FootballScheduleListType {
  all = 1,
  hot = 2,
  /** The fourteen matches of the football pools. */
  zc = 3,
  /** Matches in the sports lottery. */
  jc = 4,
  /** Matches in the lottery on single matches. */
  bd = 5,
  /** Matches of the leagues that the user has chosen. */
  custom = 6,
  euroCup = 7,
}

export namespace FootballScheduleListType {
  export const of = strictEnumLookup<FootballScheduleListType>('football list', FootballScheduleListType)
}
