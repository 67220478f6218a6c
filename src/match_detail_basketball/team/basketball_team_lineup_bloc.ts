/*
 * Loads a team's players and groups them by position for the lineup tab. The bloc passes the list
 * from the reply to toTeamPositions, which sorts the players, collects the position names in
 * sorted order and makes one group for each name.
 */
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { TeamBloc } from '#/match_detail/team/team_bloc.ts'
import type { TeamPlayerModel, TeamPositionModel } from '#/match_detail/team/team_lineup.ts'
import type { VqLqTeamLineup_VqPlayer } from '#/match_detail_basketball/protos/team_pb.ts'
import type { BasketballTeamRemote } from '#/match_detail_basketball/service/basketball_team_remote.ts'

export class BasketballTeamLineupBloc extends TeamBloc<readonly TeamPositionModel[]> {
  constructor(services: ObjectContainer, remote: BasketballTeamRemote, teamId: number) {
    super(services, remote, async (language) =>
      toTeamPositions(dataOrThrow(await remote.fetchLqTeamLineup(language, teamId)).player),
    )
  }
}

/**
 * Short names in the order of their groups, in lower case. The empty one puts players without a
 * position first.
 */
const order = ['', 'f', 'c', 'g']

function placeOf({ positionShortName }: VqLqTeamLineup_VqPlayer): number {
  const place = order.indexOf(positionShortName.toLowerCase())
  // A short name that isn't listed, such as PF, gets 4 and goes behind the guards.
  return place < 0 ? order.length : place
}

/** Groups the players by position. The servers send them all in one list. */
export function toTeamPositions(players: readonly VqLqTeamLineup_VqPlayer[]): TeamPositionModel[] {
  // The sort is stable and works on a copy, so players with the same place stay in the servers'
  // order.
  const sorted = players.toSorted((a, b) => placeOf(a) - placeOf(b))
  // A Set keeps the order of insertion, so the groups follow the sort. They are split by the full
  // position name, not by the short one.
  return [...new Set(sorted.map(({ position }) => position))].map((name) => {
    const players = sorted.filter(({ position }) => position === name)
    // A group has at least one player, as its name was taken from the same list. The first
    // player's kind stands for the whole group.
    return { name, players: players.map(toTeamPlayerModel), positionId: players[0]!.positionKind }
  })
}

/**
 * Names the fields one by one, so nothing else of the message gets into the model.
 */
const toTeamPlayerModel = ({
  number,
  name,
  values,
  playerId,
  country,
  age,
}: VqLqTeamLineup_VqPlayer): TeamPlayerModel => ({
  number,
  name,
  expectedValue: values,
  playerId,
  country,
  age,
})
