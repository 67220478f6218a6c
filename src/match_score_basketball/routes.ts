import { date, ids, int, member, models, optional, page } from '#/framework/vq_router2/page.ts'
import { BasketballLeagueModel } from '#/match/model/league_model.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import type { MixtureFilterResultModel } from '#/match_score/filter/mixture_filter_result_model.ts'

/** Lets the user filter the live list by leagues. */
export const MatchScoreBasketballLiveLeagueFilter = page<MixtureFilterResultModel>()(
  'MatchScoreBasketballLiveLeagueFilter',
  { defaultScheduleListType: member(BasketballScheduleListType), defaultSelectedLeagueIds: optional(ids) },
)

/** Lets the user filter the list of another day by leagues. */
export const MatchScoreBasketballScheduleLeagueFilter = page<MixtureFilterResultModel>()(
  'MatchScoreBasketballScheduleLeagueFilter',
  {
    /** The time at which the match day begins. */
    beginTime: date,
    defaultScheduleListType: member(BasketballScheduleListType),
    defaultSelectedLeagueIds: optional(ids),
  },
)

/** Lets the user filter the followed matches of a month by leagues. The result is the ids of the chosen leagues. */
export const MatchScoreBasketballQueryLeagueFilter = page<readonly number[]>()(
  'MatchScoreBasketballQueryLeagueFilter',
  { leagues: models(BasketballLeagueModel), defaultSelectedLeagueIds: optional(ids) },
)

/** The followed matches that are over, by month. */
export const MatchScoreBasketballMatchFollowQuery = page()('MatchScoreBasketballMatchFollowQuery', {
  highlightScheduleIds: optional(ids),
})

/** The matches of the days around today. */
export const MatchScoreBasketballScheduleList = page()('MatchScoreBasketballScheduleList', {
  defaultScheduleListType: member(BasketballScheduleListType),
  defaultLeagueFilter: optional(ids),
})

/** Lets the user choose a bookmaker. The result is the bookmaker's id. */
export const MatchScoreBasketballLiveOddsCompanySelect = page<number>()(
  'MatchScoreBasketballLiveOddsCompanySelect',
  { defaultSelectedCompanyId: int },
)
