import { SportsType } from '#/core/type/sports_type.ts'

const hourMs = 3_600_000
export const dayMs = 24 * hourMs
export const beijingMs = 8 * hourMs
/** How long after midnight in Beijing a match day begins. A match at two in the morning belongs to the day before. */
const dayStartMs = { [SportsType.football]: 10.5 * hourMs, [SportsType.basketball]: 13 * hourMs }

/** The time at which the current match day began. */
export function matchDayStart(sport: SportsType, now: Date): number {
  const start = dayStartMs[sport] - beijingMs
  return Math.floor((now.getTime() - start) / dayMs) * dayMs + start
}
