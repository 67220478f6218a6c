/*
 * Asks for the team figures of a league, decodes the reply and sorts the decoded rows. The reply
 * is text with two sections, the periods and the teams. The cells stay text as they are shown, and
 * `sortTeams` reads numbers from them only to compare.
 */
import { fromText } from '#/core/http/remote_service.ts'
import { toDoubleOrNull, toInt } from '#/framework/vq/value_ext.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { fieldsOf, readableRecords, sectionsOf } from '#/match/feed/feed.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import {
  type LeagueSeasonPeriodModel,
  type LeagueSeasonPeriodType,
  periodsOf,
} from '#/match_database_basketball/league/season_period.ts'
import { askPage } from '#/match_database_basketball/service/ask_page.ts'
import type { Sorting } from '#/ui/view_kit/list/data_table.tsx'

export interface LeagueTeamTechModel {
  readonly teamId: number
  /** The cells of the row: the name, the number of matches and the figures, as they are shown. */
  readonly dataList: readonly string[]
}

export interface LeagueTeamStatisticsModel {
  readonly seasonPeriodList: readonly LeagueSeasonPeriodModel[]
  readonly teamTechList: readonly LeagueTeamTechModel[]
}

/**
 * The number of cells in a row. The team's id follows them in the record, so it has index 13.
 */
const columns = 13

export function decodeTeamStatistics(text: string): LeagueTeamStatisticsModel {
  const [periods = '', teams = ''] = sectionsOf(text, 2)
  return {
    seasonPeriodList: periodsOf(periods, '^', ',', 'true'),
    teamTechList: readableRecords(teams, (record) => {
      // Fourteen fields: 0 to 12 become the cells, and 13 is the id, which is kept out of
      // `dataList`.
      const fields = fieldsOf(record, columns + 1)
      return { teamId: toInt(fields[columns]), dataList: fields.slice(0, columns) }
    }),
  }
}

/** Sorts the teams by one column. A cell that isn't a number, such as "-", counts as 0. */
export function sortTeams(
  teams: readonly LeagueTeamTechModel[],
  { column, isAscending }: Sorting,
): readonly LeagueTeamTechModel[] {
  // Without its percent sign "9.5%" is compared as 9.5, so it ranks below "10%", which it wouldn't
  // as text.
  const figureOf = ({ dataList }: LeagueTeamTechModel) =>
    toDoubleOrNull(dataList[column]?.replaceAll('%', '')) ?? 0
  // `toSorted` returns a new array and leaves the loaded content as it is. Descending, 98 and 105
  // give (98 - 105) * -1 = 7, so 105 comes first. Teams with equal figures keep the order of the
  // reply in both directions.
  return teams.toSorted((a, b) => (figureOf(a) - figureOf(b)) * (isAscending ? 1 : -1))
}

export const getLeagueTeamStatistics = (
  client: HttpClient,
  { language, leagueId, season }: LeagueSeason,
  period?: LeagueSeasonPeriodType,
) =>
  askPage(
    client,
    'lqteamcount',
    { lang: language, ID: leagueId, season, kind: period },
    fromText(decodeTeamStatistics),
  )
