import { SportsType } from '#/core/type/sports_type.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'

const scoreHelper = <Status>(...withoutScore: Status[]) => ({
  /** The score to show. `undefined` if a match with this status has no score. */
  getValidScore: (score: number | undefined, status: Status): number | undefined =>
    withoutScore.includes(status) ? undefined : (score ?? 0),
})

export const FootballScoreHelper = scoreHelper(
  FootballMatchStatus.postpone,
  FootballMatchStatus.cut,
  FootballMatchStatus.pending,
  FootballMatchStatus.cancel,
  FootballMatchStatus.notStarted,
)

export const BasketballScoreHelper = scoreHelper(
  BasketballMatchStatus.postpone,
  BasketballMatchStatus.cancel,
  BasketballMatchStatus.pending,
  BasketballMatchStatus.notStarted,
)

/** Whether the match is running or was played to the end. False if this version doesn't know the status. */
export function hasScore(sportsType: SportsType, status: number): boolean {
  if (sportsType === SportsType.football)
    return status in FootballMatchStatus && (status > 0 || status === FootballMatchStatus.end)
  return status in BasketballMatchStatus && (status > 0 || status === BasketballMatchStatus.end)
}
