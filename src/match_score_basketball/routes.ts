import { date, ids, int, member, models, optional, page } from '#/framework/vq_router2/page.ts'
import { BasketballLeagueModel } from '#/match/model/league_model.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import type { MixtureFilterResultModel } from '#/match_score/filter/mixture_filter_result_model.ts'

/** Narrows the live list to leagues. */
export const MatchScoreBasketballLiveLeagueFilter = page<MixtureFilterResultModel>()(
  'MatchScoreBasketballLiveLeagueFilter',
  { defaultScheduleListType: member(BasketballScheduleListType), defaultSelectedLeagueIds: optional(ids) },
)

/** Narrows the list of another day to leagues. */
export const MatchScoreBasketballScheduleLeagueFilter = page<MixtureFilterResultModel>()(
  'MatchScoreBasketballScheduleLeagueFilter',
  {
    /** When the match day begins. */
    beginTime: date,
    defaultScheduleListType: member(BasketballScheduleListType),
    defaultSelectedLeagueIds: optional(ids),
  },
)

/** Narrows the followed matches of a month to leagues. Gives their ids. */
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

/** Gives the bookmaker that the user has chosen. */
export const MatchScoreBasketballLiveOddsCompanySelect = page<number>()(
  'MatchScoreBasketballLiveOddsCompanySelect',
  { defaultSelectedCompanyId: int },
)
