import { convertReadable } from '#/core/text/convert_readable.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import type { CupContentModel } from '#/match_database/league/cup_content_model.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { nameIn } from '#/match_database/service/name_in.ts'
import { toFootballMatchModel } from '#/match_database_football/league/schedule_match.ts'
import { type CupSchedule_RankDetail, CupScheduleSchema } from '#/match_database_football/protos/cup_pb.ts'
import { askLeague } from '#/match_database_football/service/ask_league.ts'
import { ruleIn } from '#/match_database_football/service/rule_in.ts'

/** A team in the table of its group. If it has a colour, it goes on to the next stage. The colour may be empty. */
export type CupTeamPointsModel = Omit<CupSchedule_RankDetail, '$typeName' | '$unknown'>
export type FootballCupContentModel = CupContentModel<CupTeamPointsModel, FootballMatchModel>

/** Asks for one stage of a cup. Without a `groupId` the servers choose the stage. */
export const getCupContent = (
  client: HttpClient,
  { language, leagueId, season }: LeagueSeason,
  groupId?: number,
) =>
  askLeague(
    client,
    'CupInfo',
    { id: leagueId, season, groupid: groupId, lang: language },
    CupScheduleSchema,
    (content): FootballCupContentModel => ({
      cupGroups: content.cupGroups.map(({ id, nameMap, isSelected }) => ({
        id,
        name: nameIn(language, nameMap),
        isSelected,
      })),
      rankGroups: content.ranks.map(({ name, ranks }) => ({ name: name || undefined, teamPoints: ranks })),
      scheduleGroups: content.schedules.map(({ name, sches }) => ({
        name: name || undefined,
        matches: convertReadable(sches, toFootballMatchModel),
      })),
      rule: ruleIn(language, content.sclassRule),
    }),
  )
