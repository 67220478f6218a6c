import type { TeamTabProps } from '#/match_detail/team/team_page.tsx'
import type { FootballTeamModel } from '#/match_detail_football/team/football_team_model.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

/** Who came to a team and who left. */
export function TeamTransferWidget(_: TeamTabProps<FootballTeamModel>) {
  return <UnfinishedPage />
}
