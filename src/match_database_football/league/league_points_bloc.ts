/*
 * Loads the standings for the chosen kind of points and stage. The stages on offer come from the
 * loaded content itself, so the first request has none selected and goes out without a stage id.
 */
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { LeagueTabBloc } from '#/match_database/league/league_tab_bloc.ts'
import {
  getLeaguePointsContent,
  type LeaguePointsContentModel,
  LeaguePointsType,
} from '#/match_database_football/league/league_points.ts'

export class LeaguePointsBloc extends LeagueTabBloc<LeaguePointsContentModel> {
  readonly pointsType = this.lastingChoice(LeaguePointsType.all)
  readonly subLeague = this.choice(
    ({ subLeagues }) => subLeagues,
    ({ id }) => id,
  )

  protected ask(client: HttpClient, season: LeagueSeason) {
    return getLeaguePointsContent(client, season, this.pointsType.value, this.subLeague.selected?.id)
  }
}
