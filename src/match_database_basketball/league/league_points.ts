/*
 * Asks for the standings of a league and joins the team names to them. The binary reply keeps
 * names apart from figures, so each team is looked up by its id in the language of the request.
 */
import { fromBinary } from '@bufbuild/protobuf'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { type InfoPointDetail, InfoPointSchema } from '#/match_database_basketball/protos/points_pb.ts'
import { askPage, dataOf } from '#/match_database_basketball/service/ask_page.ts'
import { teamNamesIn } from '#/match_database_basketball/service/team_names.ts'

/**
 * The fields of the protobuf message without the library's own two, plus the name that the message
 * lacks.
 */
export interface TeamPointsModel extends Omit<InfoPointDetail, '$typeName' | '$unknown'> {
  readonly teamName: string
}

/** The table of a conference. */
export interface TeamPointsGroupModel {
  /**
   * Selects the title of the table in the widget.
   */
  readonly teamLocationId: number
  readonly teamPointsList: readonly TeamPointsModel[]
}

export const getLeaguePointsContent = (client: HttpClient, { language, leagueId, season }: LeagueSeason) =>
  askPage(
    client,
    'LqJifen',
    { subversion: 2, id: leagueId, season },
    (bytes): readonly TeamPointsGroupModel[] => {
      const data = dataOf(fromBinary(InfoPointSchema, bytes))
      const nameOf = teamNamesIn(data?.language, language)
      // A reply without data gives an empty list, which the tab shows as empty.
      return (data?.pointHash ?? []).map(({ teamLocationId, detail }) => ({
        teamLocationId,
        teamPointsList: detail.map((team) => ({ ...team, teamName: nameOf(team.teamId) })),
      }))
    },
  )
