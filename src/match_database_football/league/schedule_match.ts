import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { Schedule } from '#/match_database_football/protos/schedule_pb.ts'

const { end, firstHalf, half, secondHalf, overTime, penalty } = FootballMatchStatus
const withHalfScore = new Set([end, half, secondHalf, overTime, penalty])
const withScore = new Set([firstHalf, ...withHalfScore])

/** Reads a match of a league or cup. Throws if this version of the app doesn't know the match's state. */
export function toFootballMatchModel(match: Schedule): FootballMatchModel {
  const status = FootballMatchStatus.of(match.matchState)
  const { homeScore, awayScore, homeHalfScore, awayHalfScore } = match
  return {
    id: match.id,
    status,
    matchTime: new Date(Number(match.matchTime) * 1000),
    // In a cup the teams may not be drawn yet.
    homeTeam: match.homeTeam || '-',
    awayTeam: match.awayTeam || '-',
    homeTeamId: match.homeTeamId,
    awayTeamId: match.awayTeamId,
    // The servers send 0 for a score that doesn't exist yet.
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
