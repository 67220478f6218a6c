import type {
  BasketballMatchDetailHeaderModel,
  BasketballMatchDetailHeaderTeamModel,
} from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'

/** Some leagues play two halves, told as the first and the third quarter. Others don't say how they play: in quarters. */
export const isInHalves = (quarterCount: number | undefined): boolean => quarterCount === 2

/** Nothing before the second half has begun. */
export function halfTimeScore(match: BasketballMatchDetailHeaderModel): string | undefined {
  const { homeTeam, awayTeam, quarterCount } = match
  const hasHalves = isInHalves(quarterCount)
  // Some servers tell the second of two halves as the second quarter.
  const second = homeTeam.score3 ?? (hasHalves ? homeTeam.score2 : undefined)
  if (second === undefined) return undefined
  const firstHalf = ({ score1 = 0, score2 = 0 }: BasketballMatchDetailHeaderTeamModel) =>
    hasHalves ? score1 : score1 + score2
  return `(${firstHalf(homeTeam)} : ${firstHalf(awayTeam)})`
}
