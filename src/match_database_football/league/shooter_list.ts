import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { nameIn } from '#/match_database/service/name_in.ts'
import { ShooterListSchema } from '#/match_database_football/protos/scorers_pb.ts'
import { askLeague } from '#/match_database_football/service/ask_league.ts'

export interface ShooterModel {
  readonly rank: number
  readonly playerName: string
  readonly teamId: number
  readonly teamName: string
  /** The number of goals. */
  readonly total: number
  readonly home: number
  readonly away: number
}

export const getShooterList = (client: HttpClient, { language, leagueId, season }: LeagueSeason) =>
  askLeague(
    client,
    'InfoShooterList',
    { id: leagueId, season, lang: language },
    ShooterListSchema,
    ({ details }): readonly ShooterModel[] =>
      details.map(({ rank, playerName, teamId, teamName, total, home, away }) => ({
        rank,
        playerName: nameIn(language, playerName),
        teamId,
        teamName: teamName || '-',
        total,
        home,
        away,
      })),
  )
