import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { FootballScoreHelper } from '#/match/helper/score_helper.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'

/** The header as far as the live list knows the match. It has no pictures, and no page to open. */
export const fromListed = ({ match, league }: FootballScheduleModel): MatchBaseModel => ({
  homeName: match.homeTeam,
  awayName: match.awayTeam,
  homeNameSuffix: match.homeRanking,
  awayNameSuffix: match.awayRanking,
  matchStatus: match.status,
  matchTime: match.matchTime,
  halfStartTime: match.actualStartTime ?? match.matchTime,
  homeScore: FootballScoreHelper.getValidScore(match.homeScore, match.status),
  awayScore: FootballScoreHelper.getValidScore(match.awayScore, match.status),
  homeHalfScore: match.homeHalfScore,
  awayHalfScore: match.awayHalfScore,
  addedTime: toIntOrNull(match.addedTime),
  leagueId: league.id,
  leagueName: league.shortName,
  isLeagueLinked: false,
  hasAnimation: false,
  liveSourceFlag1: false,
  liveSourceFlag2: false,
  liveSourceFlag3: false,
  hasPredictedLineup: false,
  hasOfficialLineup: false,
  lineupFlagR: false,
})
