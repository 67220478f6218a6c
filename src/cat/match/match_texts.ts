import { format } from 'date-fns'
import type { MatchModel } from '#/cat/model/cat_models.ts'

export const kickOffText = ({ matchTime }: MatchModel): string | undefined =>
  matchTime && format(matchTime, 'MM-dd HH:mm')

const ended = -1

/** "VS" where there is no score. In both sports a match has one while it runs and when it was played to its end. */
export function scoreText({ matchState = 0, homeScore, awayScore }: MatchModel, separator: string): string {
  const isPlayed = matchState === ended || matchState > 0
  if (!isPlayed || homeScore === undefined || awayScore === undefined) return 'VS'
  return `${homeScore}${separator}${awayScore}`
}
