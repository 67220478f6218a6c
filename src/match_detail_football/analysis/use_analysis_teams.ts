/*
 * Gives the home and the away side an id, a name and a side, reading ids told by the bloc before
 * those in the match header.
 */
import { useMemo } from 'react'
import { useSelected } from '#/framework/vq/use_subject.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import type { MatchDetailAnalysisBloc } from '#/match_detail_football/analysis/match_detail_analysis_bloc.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'

export const useAnalysisTeams = (bloc: MatchDetailAnalysisBloc) => ({
  home: useAnalysisTeam(bloc, 'home'),
  away: useAnalysisTeam(bloc, 'away'),
})

function useAnalysisTeam({ teamIds }: MatchDetailAnalysisBloc, side: 'home' | 'away'): AnalysisTeam {
  const { header } = useMatchPage<MatchBaseModel>()
  const toldId = useSelected(teamIds, (ids) => ids[side])
  const headerId = useSelected(header, (it) => it![`${side}TeamId`])
  const name = useSelected(header, (it) => it![`${side}Name`])
  // `||` also passes over an id of 0: a told 0 with 35 in the header gives 35.
  const id = toldId || headerId || 0
  // Keeps the same object until one of its three values changes.
  return useMemo(() => ({ id, name, side }), [id, name, side])
}
