/*
 * Hands the base bloc a loader that fetches a team in the given language and converts the reply.
 */
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { TeamBloc } from '#/match_detail/team/team_bloc.ts'
import type { BasketballTeamRemote } from '#/match_detail_basketball/service/basketball_team_remote.ts'
import {
  type BasketballTeamModel,
  toBasketballTeamModel,
} from '#/match_detail_basketball/team/basketball_team_model.ts'

/** Loads the header and the first tab of a team's page. */
export class BasketballTeamHomepageBloc extends TeamBloc<BasketballTeamModel | undefined> {
  constructor(services: ObjectContainer, remote: BasketballTeamRemote, teamId: number) {
    // A failed request throws here and never reaches the conversion. An empty reply isn't a
    // failure: it gives undefined, which is why the type allows it.
    super(services, remote, async (language) =>
      toBasketballTeamModel(dataOrThrow(await remote.fetchTeamHomepage(language, teamId))),
    )
  }
}
