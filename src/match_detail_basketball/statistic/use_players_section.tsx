/*
 * Makes the match page's section with the players' figures, fed by the bloc's player feed.
 */
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { useLiveSection } from '#/match_detail/live/use_live_section.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import type { BasketballMatchDetailMatchNowBloc } from '#/match_detail_basketball/live/basketball_match_detail_match_now_bloc.ts'
import { BasketballMatchNowTeamStatisticWidget } from '#/match_detail_basketball/statistic/basketball_match_now_team_statistic_widget.tsx'
import { useTeamNames } from '#/match_detail_basketball/statistic/use_team_names.ts'

/**
 * A model whose two lists are both empty counts as no data. One player in either team is enough.
 * Only this yes or no is selected here, while Players subscribes to the model itself.
 */
export const usePlayersSection = (bloc: BasketballMatchDetailMatchNowBloc): MatchSection =>
  useLiveSection(bloc.playerFeed, {
    hasData: useSelected(
      bloc.teamStatistic,
      (told) => told !== undefined && told.homePlayers.length + told.awayPlayers.length > 0,
    ),
    body: <Players bloc={bloc} />,
  })

function Players({ bloc }: { bloc: BasketballMatchDetailMatchNowBloc }) {
  // May be undefined before there is a model, and then nothing is drawn.
  const model = useSubject(bloc.teamStatistic)
  const names = useTeamNames()
  return model && <BasketballMatchNowTeamStatisticWidget model={model} {...names} />
}
