/*
 * Loads the player ranking of a league for one kind of figure and one period of the season. The
 * kind is kept here, while the period comes from the base class.
 */
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import {
  getLeaguePlayerStatistics,
  type LeaguePlayerStatisticsModel,
  PlayerStatisticsType,
} from '#/match_database_basketball/league/player_statistics.ts'
import { SeasonPeriodBloc } from '#/match_database_basketball/league/season_period_bloc.ts'

export class LeaguePlayerStatisticsBloc extends SeasonPeriodBloc<LeaguePlayerStatisticsModel> {
  readonly playerStatisticsType = this.lastingChoice(PlayerStatisticsType.points)

  protected ask(client: HttpClient, season: LeagueSeason) {
    // Before the first reply no period is selected, so the first request has the kind alone, as in
    // `Type=1`.
    const type = this.playerStatisticsType.value
    return getLeaguePlayerStatistics(client, season, type, this.seasonPeriod.selected?.type)
  }
}
