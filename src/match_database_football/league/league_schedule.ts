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
  /** The one whose matches these are. */
  readonly current: number
  /** The one that the league has come to. */
  readonly curRound: number
}

export interface LeagueScheduleContentModel {
  readonly subLeagues: readonly SubLeagueModel[]
  /** Absent where the season has none. */
  readonly round?: LeagueRoundModel
  readonly matches: readonly FootballMatchModel[]
}

/** Without a round it is the one that the servers choose. */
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
