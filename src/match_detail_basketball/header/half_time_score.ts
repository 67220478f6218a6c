import type {
  BasketballMatchDetailHeaderModel,
  BasketballMatchDetailHeaderTeamModel,
} from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'

/**
 * Whether the match is played in halves. Their points come as those of the first and the third quarter. If the count is
 * missing, the match has quarters.
 */
export const isInHalves = (quarterCount: number | undefined): boolean => quarterCount === 2

/** The score at half-time. Undefined until the second half has begun. */
export function halfTimeScore(match: BasketballMatchDetailHeaderModel): string | undefined {
  const { homeTeam, awayTeam, quarterCount } = match
  const hasHalves = isInHalves(quarterCount)
  // Some servers send the second half as the second quarter.
  const second = homeTeam.score3 ?? (hasHalves ? homeTeam.score2 : undefined)
  if (second === undefined) return undefined
  const firstHalf = ({ score1 = 0, score2 = 0 }: BasketballMatchDetailHeaderTeamModel) =>
    hasHalves ? score1 : score1 + score2
  return `(${firstHalf(homeTeam)} : ${firstHalf(awayTeam)})`
}
