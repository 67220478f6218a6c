import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'

/** For each list type with only one league, the id of that league. */
export const leagueOfList: Readonly<Partial<Record<number, number>>> = {
  [BasketballScheduleListType.nba]: 1,
  [BasketballScheduleListType.cba]: 5,
}
