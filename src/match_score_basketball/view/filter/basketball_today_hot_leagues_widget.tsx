/*
 * Shows the shared widget for today's hot leagues with basketball data. The leagues come from the
 * basketball remote service, asked for the hot list in the given language, and the selection lives
 * in the basketball selected-league service.
 */
import { useService } from '#/framework/vq/use_service.ts'
import { IBasketballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import { filterBlocOf } from '#/match_score/filter/filter_content_bloc.ts'
import { TodayHotLeaguesWidget } from '#/match_score/filter/today_hot_leagues_widget.tsx'
import { IMatchScoreBasketballRemoteService } from '#/match_score_basketball/service/match_score_basketball_remote_service.ts'

/**
 * Built once when the module loads, so each render hands down the same function.
 */
const createBloc = filterBlocOf(IMatchScoreBasketballRemoteService, (remote, language) =>
  remote.getLiveScoreLeagueList(language, BasketballScheduleListType.hot),
)

export function BasketballTodayHotLeaguesWidget() {
  return (
    <TodayHotLeaguesWidget
      selectedLeagues={useService(IBasketballSelectedLeagueService)}
      createBloc={createBloc}
    />
  )
}
