import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'

/** For each list type with only one league, the id of that league. */
export const leagueOfList: Readonly<Partial<Record<number, number>>> = {
  [FootballScheduleListType.euroCup]: 67,
}
