/*
 * Gives TeamBloc a loader that asks for the homepage, unwraps the reply and converts it for the
 * language of the call. A failed reply is thrown, while a team without a name is a successful load
 * of undefined.
 */
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { TeamBloc } from '#/match_detail/team/team_bloc.ts'
import type { FootballTeamRemote } from '#/match_detail_football/service/football_team_remote.ts'
import {
  type FootballTeamModel,
  toFootballTeamModel,
} from '#/match_detail_football/team/football_team_model.ts'

/** Loads the header and the first tab of a team's page. */
export class FootballTeamHomepageBloc extends TeamBloc<FootballTeamModel | undefined> {
  constructor(services: ObjectContainer, remote: FootballTeamRemote, teamId: number, matchId?: number) {
    super(services, remote, async (language) => {
      const reply = await remote.fetchTeamHomepage(language, teamId, matchId)
      return toFootballTeamModel(dataOrThrow(reply), language)
    })
  }
}
