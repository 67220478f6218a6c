import { convertReadable } from '#/core/text/convert_readable.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import type { SubLeagueModel } from '#/match_database_football/league/league_points.ts'
import { toFootballMatchModel } from '#/match_database_football/league/schedule_match.ts'
import { LeagueScheduleSchema } from '#/match_database_football/protos/schedule_pb.ts'
import { askLeague } from '#/match_database_football/service/ask_league.ts'

export interface LeagueRoundModel {
  readonly total: number
  /** The round of the matches in this reply. */
  readonly current: number
  /** The round that is being played now. */
  readonly curRound: number
}

export interface LeagueScheduleContentModel {
  readonly subLeagues: readonly SubLeagueModel[]
  /** Absent if the season has no rounds. */
  readonly round?: LeagueRoundModel
  readonly matches: readonly FootballMatchModel[]
}

/** Asks for the matches of one round. Without a `round` the servers choose it. */
export const getLeagueScheduleContent = (
  client: HttpClient,
  { language, leagueId, season }: LeagueSeason,
  subLeagueId?: number,
  round?: number,
) =>
  askLeague(
    client,
    'LeagueSchedules',
    { sclassid: leagueId, season, subid: subLeagueId, round, lang: language },
    LeagueScheduleSchema,
    (content): LeagueScheduleContentModel => ({
      subLeagues: content.subs.map(({ subId, name, isSelected }) => ({ id: subId, name, isSelected })),
      round: content.round && content.round.total > 0 ? content.round : undefined,
      matches: convertReadable(content.schedules, toFootballMatchModel),
    }),
  )
