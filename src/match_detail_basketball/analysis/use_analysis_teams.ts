import { useMemo } from 'react'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import type { BasketballMatchDetailAnalysisBloc } from '#/match_detail_basketball/analysis/basketball_match_detail_analysis_bloc.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'

export const useAnalysisTeams = (bloc: BasketballMatchDetailAnalysisBloc) => ({
  home: useAnalysisTeam(bloc, 'home'),
  away: useAnalysisTeam(bloc, 'away'),
})

/**
 * The id and the name of a team. They come from the list of the team's last matches. If they are missing there, other
 * parts of the page or the header have them.
 */
function useAnalysisTeam(bloc: BasketballMatchDetailAnalysisBloc, side: 'home' | 'away'): AnalysisTeam {
  const { header } = useMatchPage<BasketballMatchDetailHeaderModel>()
  const page = useSubject(bloc.load.page.content)
  const near = page?.nearMatches?.[`${side}Matches`]
  const headerId = useSelected(header, (it) => it![`${side}Team`].teamId)
  const headerName = useSelected(header, (it) => it![`${side}Team`].name)
  const id =
    near?.teamId ||
    page?.vsMatches?.[`${side}TeamId`] ||
    page?.future3Matches?.[`${side}Matches`]?.teamId ||
    headerId
  const name = near?.teamName || headerName
  return useMemo(() => ({ id, name, side }), [id, name, side])
}
