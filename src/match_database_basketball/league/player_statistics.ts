import { fromText } from '#/core/http/remote_service.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { sectionsOf } from '#/match/feed/feed.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import {
  type LeagueSeasonPeriodModel,
  type LeagueSeasonPeriodType,
  periodsOf,
} from '#/match_database_basketball/league/season_period.ts'
import { askPage } from '#/match_database_basketball/service/ask_page.ts'

/** The kinds of figures. The servers use these numbers. */
export enum PlayerStatisticsType {
  points = 1,
  shoot = 2,
  threePoint = 3,
  freePoint = 4,
  rebounds = 5,
  assists = 6,
  blocks = 7,
  steals = 8,
  turnovers = 9,
  fouls = 10,
  doubleDouble = 11,
  tripleDouble = 12,
}

export interface LeaguePlayerTechModel {
  /** 0 if the team is unknown. */
  readonly teamId: number
  /** The cells of the row: the player, the team and the figures, as they are shown. */
  readonly dataList: readonly string[]
}

export interface LeaguePlayerStatisticsModel {
  readonly seasonPeriodList: readonly LeagueSeasonPeriodModel[]
  /** The titles of the columns. They depend on the kind of figures. */
  readonly headerList: readonly string[]
  readonly playerTechList: readonly LeaguePlayerTechModel[]
}

export function decodePlayerStatistics(text: string): LeaguePlayerStatisticsModel {
  const [periods = '', table = '', idRecords = ''] = sectionsOf(text, 3)
  const [header = '', ...rows] = table.split('!')
  const ids = idRecords.split('!')
  return {
    seasonPeriodList: periodsOf(periods, '^', ',', 'true'),
    headerList: header ? header.split('^') : [],
    // A player and their ids have the same place in two lists. Empty rows count too, so they are only removed
    // afterwards.
    playerTechList: rows.flatMap((row, place) =>
      row ? { teamId: toIntOrNull(ids[place]?.split('^')[1]) ?? 0, dataList: row.split('^') } : [],
    ),
  }
}

export const getLeaguePlayerStatistics = (
  client: HttpClient,
  { language, leagueId, season }: LeagueSeason,
  type: PlayerStatisticsType,
  period?: LeagueSeasonPeriodType,
) =>
  askPage(
    client,
    'LqPlayerTechnic',
    { lang: language, ID: leagueId, Season: season, kind: period, Type: type },
    fromText(decodePlayerStatistics),
  )
