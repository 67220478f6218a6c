/*
 * Connects the shared lineup view to basketball: a bloc loads the players of one team, and
 * `TeamLineup` draws them with this sport's texts for currency and unit.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { TeamLineup } from '#/match_detail/team/team_lineup_data_widget.tsx'
import { basketballTeamTexts } from '#/match_detail_basketball/intl/basketball_team_texts.ts'
import { BasketballTeamRemote } from '#/match_detail_basketball/service/basketball_team_remote.ts'
import { BasketballTeamLineupBloc } from '#/match_detail_basketball/team/basketball_team_lineup_bloc.ts'

/** The tab of a team's page with its players. */
export function TeamLineupWidget({ teamId }: { teamId: number }) {
  const texts = useTexts(basketballTeamTexts)
  // The remote is built from the same services that the bloc receives, and is handed to that bloc
  // alone.
  const bloc = useBloc(
    (it) =>
      new BasketballTeamLineupBloc(it, new BasketballTeamRemote(HttpService.createHttpClient(it)), teamId),
  )
  return (
    <TeamLineup bloc={bloc} currency={texts.maDeBaTeamLineupCurrency} unit={texts.maDeBaTeamLineupUnit} />
  )
}
