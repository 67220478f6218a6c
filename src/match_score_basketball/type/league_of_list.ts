import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'

/** Of the lists that have a single league. */
export const leagueOfList: Readonly<Partial<Record<number, number>>> = {
  [BasketballScheduleListType.nba]: 1,
  [BasketballScheduleListType.cba]: 5,
}
