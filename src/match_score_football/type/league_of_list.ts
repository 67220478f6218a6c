import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'

/** Of the lists that have a single league. */
export const leagueOfList: Readonly<Partial<Record<number, number>>> = {
  [FootballScheduleListType.euroCup]: 67,
}
