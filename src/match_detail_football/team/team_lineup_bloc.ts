/*
 * Loads the squad of a team and reduces it to positions with their players, in the order of the
 * reply. The position's id is kept because the widget decides by it whether players can be tapped.
 */
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { TeamBloc } from '#/match_detail/team/team_bloc.ts'
import type { TeamPlayerModel, TeamPositionModel } from '#/match_detail/team/team_lineup.ts'
import type { VqTeamLineup_VqPlayer } from '#/match_detail_football/protos/team_pb.ts'
import type { FootballTeamRemote } from '#/match_detail_football/service/football_team_remote.ts'

export class TeamLineupBloc extends TeamBloc<readonly TeamPositionModel[]> {
  constructor(services: ObjectContainer, remote: FootballTeamRemote, teamId: number) {
    super(services, remote, async (language) => {
      const { position } = dataOrThrow(await remote.getTeamLineup(language, teamId))
      return position.map(({ name, player, positionId }) => ({
        name,
        players: player.map(toTeamPlayerModel),
        positionId,
      }))
    })
  }
}

/**
 * The value becomes text without decimals, so 3500.5 gives "3501" and 0.4 gives "0". Several
 * countries are joined by commas into one text.
 */
const toTeamPlayerModel = ({
  number,
  name,
  expectedValue,
  playerId,
  country,
  age,
}: VqTeamLineup_VqPlayer): TeamPlayerModel => ({
  number,
  name,
  expectedValue: expectedValue.toFixed(0),
  playerId,
  country: country.join(','),
  age,
})
