/*
 * Turns the messages about corner odds into read-only models: the header of a match, a single
 * change of the odds, and a team with its last matches. The functions keep no state. Those for the
 * trend put 0 or an empty text where a part of the message is absent, so the code that uses them
 * needs no checks for it.
 */
import { FootballScoreHelper } from '#/match/helper/score_helper.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { type OddsChangeModel, timeOfChange } from '#/match_detail/odds/odds_change_model.ts'
import {
  type VqCornerData,
  type VqCornerOddsDetail,
  VqCornerOddsDetail_VqCORNER_KIND,
  type VqCornerSche,
  type VqTeamCorner,
} from '#/match_detail_football/protos/corner_odds_pb.ts'

export interface FootballCornerOddsDetailHeaderModel {
  readonly matchState: number
  readonly homeTeam: string
  readonly awayTeam: string
  /** Undefined if the match hasn't begun or is off. */
  readonly homeCorner?: number
  readonly awayCorner?: number
}

/**
 * A known kind from the message is cast to this enum and not mapped, so these values must stay
 * equal to the message's numbers.
 */
export enum FootballCornerOddsType {
  initial = 0,
  early = 1,
  real = 2,
  /** A change during the match. */
  running = 3,
}

export interface FootballCornerOddsDetailItemModel extends OddsChangeModel {
  readonly type: FootballCornerOddsType
}

/** A team with its last matches. */
export interface FootballCornerOddsTrendTeamModel {
  readonly teamId: number
  readonly name: string
  readonly dataList: readonly FootballCornerOddsTrendTeamItemModel[]
}

export interface FootballCornerOddsTrendTeamItemModel {
  readonly leagueName: string
  readonly matchTime: Date
  readonly homeTeamName: string
  /**
   * The trend table compares the ids with the team's own to find the side it played on.
   */
  readonly homeTeamId: number
  readonly awayTeamName: string
  readonly awayTeamId: number
  /** The number of corners. */
  readonly homeScore: number
  readonly awayScore: number
  /** The line as a text. */
  readonly panKou: string
  /** Against the handicap: w for won, d for drawn, l for lost. Against the total: o for over, u for under. */
  readonly result: string
}

export function toFootballCornerOddsDetailHeaderModel(
  match: VqCornerSche,
): FootballCornerOddsDetailHeaderModel {
  const { homeTeam, awayTeam, matchState } = match
  // A state that isn't known gives undefined, and then the corner counts are passed on as they
  // came.
  const status = FootballMatchStatus.ofOrNull(matchState)
  const valid = (corners: number) =>
    status === undefined ? corners : FootballScoreHelper.getValidScore(corners, status)
  return {
    matchState,
    homeTeam,
    awayTeam,
    homeCorner: valid(match.homeCorner),
    awayCorner: valid(match.awayCorner),
  }
}

/**
 * The generated enum maps numbers back to names, so looking up a kind tells whether it is
 * declared. A number without a name becomes initial.
 */
export const toFootballCornerOddsDetailItemModel = (
  change: VqCornerOddsDetail,
): FootballCornerOddsDetailItemModel => ({
  home: change.homeOdds,
  middle: change.drawOdds,
  away: change.awayOdds,
  time: timeOfChange(change.modifyTime),
  minute: change.happenTime,
  score: change.score,
  isClosed: change.isClose,
  type: VqCornerOddsDetail_VqCORNER_KIND[change.kind]
    ? (change.kind as number)
    : FootballCornerOddsType.initial,
})

/**
 * An absent team becomes a model with id 0, no name and no matches, so callers get a model for
 * each side.
 */
export const toFootballCornerOddsTrendTeamModel = (
  team: VqTeamCorner | undefined,
): FootballCornerOddsTrendTeamModel => ({
  teamId: team?.teamId ?? 0,
  name: team?.name ?? '',
  dataList: team?.dataList.map(toFootballCornerOddsTrendTeamItemModel) ?? [],
})

/**
 * The result is put in lower case because the trend table looks it up by small letters: "W" must
 * arrive as "w". The function above names this constant before its definition, which works as long
 * as nobody calls it while the module is still loading.
 */
const toFootballCornerOddsTrendTeamItemModel = (
  match: VqCornerData,
): FootballCornerOddsTrendTeamItemModel => ({
  leagueName: match.league?.name ?? '',
  matchTime: timeOfChange(match.matchTime),
  homeTeamName: match.homeTeam?.name ?? '',
  homeTeamId: match.homeTeam?.id ?? 0,
  awayTeamName: match.awayTeam?.name ?? '',
  awayTeamId: match.awayTeam?.id ?? 0,
  homeScore: match.homeTeam?.score ?? 0,
  awayScore: match.awayTeam?.score ?? 0,
  panKou: match.panKou,
  result: match.result.toLowerCase(),
})
