import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { Schedule } from '#/match_database_football/protos/schedule_pb.ts'

const { end, firstHalf, half, secondHalf, overTime, penalty } = FootballMatchStatus
const withHalfScore = new Set([end, half, secondHalf, overTime, penalty])
const withScore = new Set([firstHalf, ...withHalfScore])

/** A match of a league or a cup. One in a state that this version doesn't know throws. */
export function toFootballMatchModel(match: Schedule): FootballMatchModel {
  const status = FootballMatchStatus.of(match.matchState)
  const { homeScore, awayScore, homeHalfScore, awayHalfScore } = match
  return {
    id: match.id,
    status,
    matchTime: new Date(Number(match.matchTime) * 1000),
    // Not drawn yet, in a cup.
    homeTeam: match.homeTeam || '-',
    awayTeam: match.awayTeam || '-',
    homeTeamId: match.homeTeamId,
    awayTeamId: match.awayTeamId,
    // The servers send 0 for what hasn't been played.
    ...((withScore.has(status) || homeScore > 0 || awayScore > 0) && { homeScore, awayScore }),
    ...((withHalfScore.has(status) || homeHalfScore > 0 || awayHalfScore > 0) && {
      homeHalfScore,
      awayHalfScore,
    }),
    homeRanking: match.homeOrder > 0 ? `${match.homeOrder}` : undefined,
    awayRanking: match.awayOrder > 0 ? `${match.awayOrder}` : undefined,
    explain: match.otExplain || undefined,
  }
}
