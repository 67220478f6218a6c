import { ids, int, member, optional, page } from '#/framework/vq_router2/page.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'

/** Lets the user choose a bookmaker. The result is the bookmaker's id. */
export const MatchScoreFootballLiveOddsCompanySelect = page<number>()(
  'MatchScoreFootballLiveOddsCompanySelect',
  { defaultSelectedCompanyId: int },
)

/** The followed matches that are over, by month. */
export const MatchScoreFootballMatchFollowQuery = page()('MatchScoreFootballMatchFollowQuery', {
  highlightScheduleIds: optional(ids),
})

/** The matches of the days around today. */
export const MatchScoreFootballScheduleList = page()('MatchScoreFootballScheduleList', {
  defaultScheduleListType: member(FootballScheduleListType),
})
