/*
 * Connects the shared TeamLineup to football: it creates the bloc that loads the squad, supplies
 * the texts for currency and unit, and decides which players open a page.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { TeamPlayerModel } from '#/match_detail/team/team_lineup.ts'
import { TeamLineup } from '#/match_detail/team/team_lineup_data_widget.tsx'
import type { TeamTabProps } from '#/match_detail/team/team_page.tsx'
import { footballTeamTexts } from '#/match_detail_football/intl/football_team_texts.ts'
import { FootballTeamRemote } from '#/match_detail_football/service/football_team_remote.ts'
import { TeamLineupBloc } from '#/match_detail_football/team/team_lineup_bloc.ts'
import { MatchDatabaseFootballPlayerInfo } from '#/pages/match_database_football.ts'

/** The number of the position whose players have no pages. */
const positionWithoutPages = 7

/** The tab of a team's page with its players. */
export function TeamLineupWidget({ teamId }: TeamTabProps<unknown>) {
  const texts = useTexts(footballTeamTexts)
  const router = useRouter()
  const bloc = useBloc(
    (it) => new TeamLineupBloc(it, new FootballTeamRemote(HttpService.createHttpClient(it)), teamId),
  )
  // An unset protobuf number is 0, so a player with that id has no page to go to. The navigation
  // is not awaited.
  function open({ playerId }: TeamPlayerModel) {
    if (playerId !== 0) void router.navigate(new MatchDatabaseFootballPlayerInfo({ playerId }))
  }
  // The choice is made per position: 7 gets no handler, so a tap there does nothing even if the
  // player has an id. The players of other positions share open, which still checks the id.
  return (
    <TeamLineup
      bloc={bloc}
      currency={texts.maDeFoTeamLineupCurrency}
      unit={texts.maDeFoTeamLineupUnit}
      tapAt={({ positionId }) => (positionId !== positionWithoutPages ? open : undefined)}
    />
  )
}
