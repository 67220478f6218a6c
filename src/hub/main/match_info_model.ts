import { timestampDate } from '@bufbuild/protobuf/wkt'
import { SportsType } from '#/core/type/sports_type.ts'
import type { HotMatch } from '#/hub/protos/main_pb.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'

/** A hot match. */
export interface MatchInfoModel {
  readonly sportsType: SportsType
  readonly scheduleId: number
  readonly sclassName: string
  readonly sclassColor?: string
  readonly matchTime?: Date
  readonly homeTeam: string
  readonly awayTeam: string
  /** How many experts have written about the match, and the pictures of some of them. */
  readonly newsNum: number
  readonly headerPicList: readonly string[]
  /** How many entries the briefing on the match has. */
  readonly infoCatNum: number
}

/** Throws for an unknown sport. */
export const toMatchInfoModel = (match: HotMatch): MatchInfoModel => ({
  sportsType: SportsType.of(match.sportType),
  scheduleId: match.scheduleId,
  sclassName: match.sclassName,
  sclassColor: leagueColorOf(match.sclassColor),
  matchTime: match.matchTime && timestampDate(match.matchTime),
  homeTeam: match.homeTeam,
  awayTeam: match.awayTeam,
  newsNum: match.newsNum,
  headerPicList: match.headerPicList,
  infoCatNum: match.infoCatNum,
})
