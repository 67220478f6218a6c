/*
 * Connects the standings request to the loading that league tabs share; it has no choices of its
 * own, so only league, season and language shape the request.
 */
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { LeagueTabBloc } from '#/match_database/league/league_tab_bloc.ts'
import {
  getLeaguePointsContent,
  type TeamPointsGroupModel,
} from '#/match_database_basketball/league/league_points.ts'

export class LeaguePointsBloc extends LeagueTabBloc<readonly TeamPointsGroupModel[]> {
  protected ask(client: HttpClient, season: LeagueSeason) {
    return getLeaguePointsContent(client, season)
  }
}
