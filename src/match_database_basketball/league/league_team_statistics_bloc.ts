/*
 * Loads a league's team figures for the season period that is selected. While none is selected the
 * request names no period, and the reply's own period list tells which one it holds.
 */
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { SeasonPeriodBloc } from '#/match_database_basketball/league/season_period_bloc.ts'
import {
  getLeagueTeamStatistics,
  type LeagueTeamStatisticsModel,
} from '#/match_database_basketball/league/team_statistics.ts'

export class LeagueTeamStatisticsBloc extends SeasonPeriodBloc<LeagueTeamStatisticsModel> {
  protected ask(client: HttpClient, season: LeagueSeason) {
    return getLeagueTeamStatistics(client, season, this.seasonPeriod.selected?.type)
  }
}
