/*
 * Makes the match page's section that compares the teams, fed by the bloc's technical details.
 */
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { useLiveSection } from '#/match_detail/live/use_live_section.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import type { BasketballMatchDetailMatchNowBloc } from '#/match_detail_basketball/live/basketball_match_detail_match_now_bloc.ts'
import { BasketballMatchDetailNowTeamDataWidget } from '#/match_detail_basketball/statistic/basketball_match_detail_now_team_data_widget.tsx'
import { useTeamNames } from '#/match_detail_basketball/statistic/use_team_names.ts'

/**
 * The section has data as soon as there is one entry in the list of sections, even if that entry
 * has no items.
 */
export const useTeamsSection = (bloc: BasketballMatchDetailMatchNowBloc): MatchSection =>
  useLiveSection(bloc.techDetails, {
    hasData: useSelected(bloc.tech, (told) => told !== undefined && told.sections.length > 0),
    body: <Teams bloc={bloc} />,
  })

function Teams({ bloc }: { bloc: BasketballMatchDetailMatchNowBloc }) {
  // Without a model the list is empty, for which the widget draws nothing.
  const { sections = [] } = useSubject(bloc.tech) ?? {}
  return <BasketballMatchDetailNowTeamDataWidget sections={sections} {...useTeamNames()} />
}
