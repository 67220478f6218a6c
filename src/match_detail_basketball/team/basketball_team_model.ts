/*
 * Converts the servers' message about a team into the model for its page: facts for the header,
 * season statistics and honors. Statistics arrive as blocks, each with results and betting lines
 * in separate lists, and toStatistics joins the two by the kind of venue. Fields that may be
 * missing are checked for presence, so that the views can tell a missing value from an empty one.
 */
import { isFieldSet } from '@bufbuild/protobuf'
import {
  type TeamHomepageStatisticModel,
  TeamHomepageStatisticType,
} from '#/match_detail/team/team_homepage_statistic_model.ts'
import type { TeamHonorModel } from '#/match_detail/team/team_honor_view.tsx'
import { teamPictureUrl } from '#/match_detail_basketball/header/use_basketball_teams.ts'
import {
  type VqTeamInfo,
  VqTeamInfoSchema,
  VqTeamPoints_VqPointMatchKind,
  VqTeamPoints_VqPointsKind,
  type VqTeamPoints_VqTeamPoint,
} from '#/match_detail_basketball/protos/team_pb.ts'

export interface BasketballTeamHomepageInfoModel {
  readonly teamName: string
  readonly teamNameEn: string
  /** The whole address of the picture. It may be empty. */
  readonly teamFlag: string
  /** The team's place among the teams of its conference. */
  readonly teamOrder?: string
  /**
   * Undefined if the servers didn't set it. The page then labels the place as one in the league.
   */
  readonly locationShort?: string
  readonly currentSeason: string
  readonly coachName: string
  readonly teamCity: string
  readonly teamHomeStadium: string
  readonly joinYear?: string
}

export interface BasketballTeamModel {
  readonly info: BasketballTeamHomepageInfoModel
  readonly statistics: readonly TeamHomepageStatisticModel[]
  readonly honors: readonly TeamHonorModel[]
}

/**
 * Descriptors of the fields that isFieldSet asks about. Reading such a field directly would give
 * its default even if it was never sent.
 */
const { teamOrder, locationShort, joinYear } = VqTeamInfoSchema.field

/** Reads a team. Gives nothing if the servers don't know it: their reply is empty then. */
export function toBasketballTeamModel(message: VqTeamInfo): BasketballTeamModel | undefined {
  // Prefers the full name. An empty string falls through to the short name, and if both are empty
  // the team counts as unknown.
  const teamName = message.teamFullName || message.teamName
  if (!teamName) return undefined
  // A message without points gives no statistics, which isn't an error.
  const blocks = message.points?.teamPointList ?? []
  return {
    info: {
      teamName,
      teamNameEn: message.teamNameEn,
      teamFlag: teamPictureUrl(message.teamFlag),
      teamOrder: isFieldSet(message, teamOrder) ? message.teamOrder : undefined,
      locationShort: isFieldSet(message, locationShort) ? message.locationShort : undefined,
      currentSeason: message.currentSeasion,
      coachName: message.coachName,
      teamCity: message.teamCity,
      teamHomeStadium: message.teamHomeStadium,
      joinYear: isFieldSet(message, joinYear) ? message.joinYear : undefined,
    },
    // The other blocks have the same statistics for first halves.
    statistics: blocks
      .filter(({ matchKind }) => matchKind === VqTeamPoints_VqPointMatchKind.Full)
      .flatMap(toStatistics),
    honors: (message.teamHonor?.honors ?? []).map(({ honorName, seasons }) => ({ name: honorName, seasons })),
  }
}

/**
 * Kinds mapped to undefined get no row.
 */
const venues = {
  [VqTeamPoints_VqPointsKind.ALL]: TeamHomepageStatisticType.total,
  [VqTeamPoints_VqPointsKind.HOME]: TeamHomepageStatisticType.home,
  [VqTeamPoints_VqPointsKind.AWAY]: TeamHomepageStatisticType.away,
  [VqTeamPoints_VqPointsKind.NEAR]: undefined,
}

/**
 * Makes at most one row for each entry in points and keeps their order. Lines without a matching
 * entry in points are ignored.
 */
const toStatistics = ({ points, panLu }: VqTeamPoints_VqTeamPoint): TeamHomepageStatisticModel[] =>
  points.flatMap(({ pointKind, total, win, loss, winScale }) => {
    // Compared with undefined below rather than tested for truth, so a type with the value 0 would
    // still be kept.
    const type = venues[pointKind]
    if (type === undefined) return []
    // Matched by kind, not by index, as the two lists may differ in length and order. Without a
    // match the four figures from the lines are 0. Draws are set to 0 for the shared model.
    const lines = panLu.find((line) => line.pointKind === pointKind)
    return {
      type,
      total,
      win,
      loss,
      draw: 0,
      winScale,
      panKouWin: lines?.win ?? 0,
      panKouWinScale: lines?.winScale ?? 0,
      over: lines?.over ?? 0,
      overScale: lines?.overScale ?? 0,
    }
  })
