/*
 * Picks the two team names out of the match page's header, for the widgets that need nothing else
 * from it.
 */
import { useSelected } from '#/framework/vq/use_subject.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'

export interface TeamNames {
  readonly homeTeamName: string
  readonly awayTeamName: string
}

/** The names of the teams, as in the header of the match. */
export function useTeamNames(): TeamNames {
  const { header } = useMatchPage<BasketballMatchDetailHeaderModel>()
  // Each name is an empty string while there is no header, so callers can use it without a check.
  return {
    homeTeamName: useSelected(header, (it) => it?.homeTeam.name ?? ''),
    awayTeamName: useSelected(header, (it) => it?.awayTeam.name ?? ''),
  }
}
