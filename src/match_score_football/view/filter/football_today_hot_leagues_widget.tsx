/*
 * Joins the shared widget for today's hot leagues with football's own data and its service for
 * selected leagues. The leagues come from the remote service and are narrowed to those flagged as
 * hot.
 */
import { Success } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { IFootballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { filterBlocOf } from '#/match_score/filter/filter_content_bloc.ts'
import { TodayHotLeaguesWidget } from '#/match_score/filter/today_hot_leagues_widget.tsx'
import { IMatchScoreFootballRemoteService } from '#/match_score_football/service/match_score_football_remote_service.ts'

/**
 * Made once outside the component, so each render passes the same function.
 */
const createBloc = filterBlocOf(IMatchScoreFootballRemoteService, async (remote, language) => {
  const result = await remote.getLiveScoreLeagueAndCountryList(language, FootballScheduleListType.hot)
  // Any other result is handed on unchanged, as it has no list to filter.
  if (!(result instanceof Success)) return result
  return new Success(result.data.allLeagueList.filter(({ isHot }) => isHot))
})

export function FootballTodayHotLeaguesWidget() {
  return (
    <TodayHotLeaguesWidget
      selectedLeagues={useService(IFootballSelectedLeagueService)}
      createBloc={createBloc}
    />
  )
}
