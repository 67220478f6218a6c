/*
 * Shows the basketball matches of another day through the shared schedule page. It decides whether
 * the filter it was opened with still makes sense there, and it supplies the function that opens
 * the league filter for the day and list on view.
 */
import { useTexts } from '#/core/intl/texts.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import type { ScheduleListBloc } from '#/match_score/schedule/schedule_list_bloc.ts'
import { ScheduleListPage } from '#/match_score/schedule/schedule_list_page.tsx'
import { basketballSportList } from '#/match_score_basketball/basketball_sport_list.ts'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import {
  MatchScoreBasketballScheduleLeagueFilter,
  type MatchScoreBasketballScheduleList,
} from '#/match_score_basketball/routes.ts'
import { leagueOfList } from '#/match_score_basketball/type/league_of_list.ts'

export function BasketballScheduleListPage({
  defaultScheduleListType,
  defaultLeagueFilter,
}: ArgumentsOf<typeof MatchScoreBasketballScheduleList>) {
  const texts = useTexts(matchScoreBasketballTexts)
  // The filter of the live list is only kept for a league that has a list of its own. With any other filter, another
  // day may have no matches at all.
  const isListOfOne =
    defaultLeagueFilter?.length === 1 && Object.values(leagueOfList).includes(defaultLeagueFilter[0])
  // A filter of [1] or [5] is kept, as these are the ids in leagueOfList. With [1, 5], an id
  // outside that table or no filter at all, the list starts unfiltered.
  return (
    <ScheduleListPage
      sport={basketballSportList}
      title={texts.maScBaScheduleListPageTitle}
      topTips={texts.maScBaScheduleListTopTips}
      defaultScheduleListType={defaultScheduleListType}
      defaultFilter={isListOfOne ? { leagueFilter: { ids: defaultLeagueFilter } } : undefined}
      openFilter={openFilter}
    />
  )
}

/**
 * Returns the promise of the navigation, so the caller receives what the filter page closes with.
 */
function openFilter(bloc: ScheduleListBloc<BasketballScheduleModel>) {
  // Read at the moment of opening, so the filter page gets the current day and list. The day
  // travels as a Date, and the filter page turns it back into milliseconds for its request.
  const { day, listType } = bloc.query
  return router.navigate(
    new MatchScoreBasketballScheduleLeagueFilter({
      beginTime: new Date(day),
      defaultScheduleListType: listType,
      defaultSelectedLeagueIds: bloc.selectedLeagueIds,
    }),
  )
}
