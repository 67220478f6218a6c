import { format } from 'date-fns'
import type { MatchModel } from '#/cat/model/cat_models.ts'

export const kickOffText = ({ matchTime }: MatchModel): string | undefined =>
  matchTime && format(matchTime, 'MM-dd HH:mm')

const ended = -1

/** The score, or "VS" if there is none. In both sports a match has a score while it runs and after a normal end. */
export function scoreText({ matchState = 0, homeScore, awayScore }: MatchModel): string {
  const isPlayed = matchState === ended || matchState > 0
  if (!isPlayed || homeScore === undefined || awayScore === undefined) return 'VS'
  return `${homeScore} - ${awayScore}`
}
