import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'
import {
  type Letgoal_LetgoalDetail,
  LetgoalSchema,
  type OverUnder_OverUnderDetail,
  OverUnderSchema,
} from '#/match_database_football/protos/line_records_pb.ts'
import { payloadOf } from '#/match_database_football/service/ask_league.ts'

/** Which matches of the teams a table counts. */
export enum LeagueLineType {
  all = 'all',
  home = 'home',
  away = 'away',
}

/** A team's results against the handicap. `winScale` is a percentage. */
export type TeamLetGoalModel = Pick<
  Letgoal_LetgoalDetail,
  'teamId' | 'name' | 'total' | 'win' | 'zou' | 'loss' | 'net' | 'winScale'
>

/**
 * How often the number of goals in a team's matches was over the line, exactly on it or under it. The scales are
 * percentages.
 */
export type TeamOverUnderModel = Pick<
  OverUnder_OverUnderDetail,
  'teamId' | 'name' | 'total' | 'over' | 'zou' | 'under' | 'overScale' | 'zouScale' | 'underScale'
>

const isHome = {
  [LeagueLineType.all]: undefined,
  [LeagueLineType.home]: 'true',
  [LeagueLineType.away]: 'false',
}

const queryOf = ({ language, leagueId, season }: LeagueSeason, type: LeagueLineType) => ({
  id: leagueId,
  season,
  lang: language,
  ifHome: isHome[type],
})

export const getTeamLetGoalList = (client: HttpClient, season: LeagueSeason, type: LeagueLineType) =>
  askDatabase(
    client,
    HttpRequestUrlType.api,
    '/info/leagueletgoal',
    queryOf(season, type),
    payloadOf(LetgoalSchema, ({ details }): readonly TeamLetGoalModel[] => details),
  )

export function getTeamOverUnderList(client: HttpClient, season: LeagueSeason, type: LeagueLineType) {
  const [hostType, path] =
    type === LeagueLineType.all
      ? [HttpRequestUrlType.apk, '/phone/fbdatabase/leagueou.aspx']
      : [HttpRequestUrlType.api, '/info/leagueou']
  return askDatabase(
    client,
    hostType,
    path,
    queryOf(season, type),
    payloadOf(OverUnderSchema, ({ details }): readonly TeamOverUnderModel[] => details),
  )
}
