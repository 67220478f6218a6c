import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { LeagueTabBloc } from '#/match_database/league/league_tab_bloc.ts'
import {
  getLeaguePonitsContent,
  LeaguePointsType,
  type LeaguePonitsContentModel,
} from '#/match_database_football/league/league_points.ts'

export class LeaguePointsBloc extends LeagueTabBloc<LeaguePonitsContentModel> {
  readonly pointsType = this.lastingChoice(LeaguePointsType.all)
  readonly subLeague = this.choice(
    ({ subLeagues }) => subLeagues,
    ({ id }) => id,
  )

  protected ask(client: HttpClient, season: LeagueSeason) {
    return getLeaguePonitsContent(client, season, this.pointsType.value, this.subLeague.selected?.id)
  }
}
