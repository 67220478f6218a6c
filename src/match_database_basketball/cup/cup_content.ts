/*
 * Asks for one stage of a basketball cup and turns the protobuf answer into the shared cup model.
 * The answer's groups are read twice, once for rankings and once for matches, so a group lands in
 * either list or in both, depending on what it holds. Team names come from a lookup built from the
 * same answer, and matches that can't be read are left out one by one.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { BasketballMatchModel } from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import type { CupContentModel } from '#/match_database/league/cup_content_model.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { nameIn } from '#/match_database/service/name_in.ts'
import {
  type InfoCupPointDetail,
  InfoCupPointSchema,
  type InfoCupScheduleDetail,
} from '#/match_database_basketball/protos/cup_pb.ts'
import { askPage, dataOf } from '#/match_database_basketball/service/ask_page.ts'
import { teamNamesIn } from '#/match_database_basketball/service/team_names.ts'

/**
 * A row as the servers send it, plus the team's name. The bookkeeping fields of the protobuf
 * message are taken out of the type.
 */
export interface CupTeamPointsModel extends Omit<InfoCupPointDetail, '$typeName' | '$unknown'> {
  readonly teamName: string
}
export type BasketballCupContentModel = CupContentModel<CupTeamPointsModel, BasketballMatchModel>

const { postpone, cancel, interrupt, pending, notStarted } = BasketballMatchStatus
/**
 * In these states a score of 0:0 means that there is none. A not started match with 0:0 gets no
 * score, but with 0:2 both numbers are kept, the 0 included.
 */
const withoutScore = new Set([postpone, cancel, interrupt, pending, notStarted])

function toBasketballMatchModel(
  match: InfoCupScheduleDetail,
  nameOf: (teamId: number) => string,
): BasketballMatchModel {
  // A state that isn't known, such as 99, costs only this match: convertReadable drops it and
  // keeps the others.
  const status = BasketballMatchStatus.of(match.matchState)
  const { homeScore, awayScore } = match
  return {
    id: match.scheduleId,
    status,
    matchTime: TextWormDateDecoder.decode(match.matchTime),
    homeTeam: nameOf(match.homeTeamId),
    awayTeam: nameOf(match.awayTeamId),
    homeTeamId: match.homeTeamId,
    awayTeamId: match.awayTeamId,
    // The servers send 0 for a score that doesn't exist yet.
    ...((!withoutScore.has(status) || homeScore > 0 || awayScore > 0) && { homeScore, awayScore }),
    homeHalfScore: match.homeHalfScore > 0 ? match.homeHalfScore : undefined,
    awayHalfScore: match.awayHalfScore > 0 ? match.awayHalfScore : undefined,
  }
}

/** Asks for one stage of a cup. Without a `groupId` the servers choose the stage. */
export const getCupContent = (
  client: HttpClient,
  { language, leagueId, season }: LeagueSeason,
  groupId?: number,
) =>
  askPage(
    client,
    'LqCupSaiCheng',
    { subversion: 2, lang: language, id: leagueId, season, groupID: groupId },
    (bytes): BasketballCupContentModel => {
      const data = dataOf(fromBinary(InfoCupPointSchema, bytes))
      // The data or its stages may be missing. Then there are no stages to mark, and the model has
      // empty lists instead of failing.
      const { groupName = [], selectedIndex } = data?.pointGroup ?? {}
      const groups = data?.pointHash ?? []
      // One lookup serves both the rankings and the matches, so a team has the same name in each.
      const nameOf = teamNamesIn(data?.language, language)
      return {
        cupGroups: groupName.map(({ cupQualifyId, nameCn, nameHk, nameEn }, index) => ({
          id: cupQualifyId,
          name: nameIn(language, { cn: nameCn, hk: nameHk, en: nameEn }),
          isSelected: index === selectedIndex,
        })),
        rankGroups: groups
          .filter(({ pointDetail }) => pointDetail.length > 0)
          .map(({ pointGroupName, pointDetail }) => ({
            name: pointGroupName || undefined,
            teamPoints: pointDetail.map((team) => ({ ...team, teamName: nameOf(team.teamId) })),
          })),
        scheduleGroups: groups
          .filter(({ scheduleDetail }) => scheduleDetail.length > 0)
          .map(({ pointGroupName, scheduleDetail }) => ({
            name: pointGroupName || undefined,
            matches: convertReadable(scheduleDetail, (match) => toBasketballMatchModel(match, nameOf)),
          })),
      }
    },
  )
