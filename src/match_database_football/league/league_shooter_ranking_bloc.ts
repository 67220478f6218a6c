import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { LeagueTabBloc } from '#/match_database/league/league_tab_bloc.ts'
import { getShooterList, type ShooterModel } from '#/match_database_football/league/shooter_list.ts'

export class LeagueShooterRankingBloc extends LeagueTabBloc<readonly ShooterModel[]> {
  protected ask(client: HttpClient, season: LeagueSeason) {
    return getShooterList(client, season)
  }
}
