import { SportsType } from '#/core/type/sports_type.ts'

const hourMs = 3_600_000
const dayMs = 24 * hourMs
const beijingMs = 8 * hourMs
/** How long after midnight in Beijing a match day begins. A match at two in the morning belongs to the day before. */
const dayStartMs = { [SportsType.football]: 10.5 * hourMs, [SportsType.basketball]: 13 * hourMs }
const daysAround = 7

export const ScheduleQueryDaysHelper = {
  /**
   * The seven match days before the current one, the current one, and the seven after it. Each is given as the time at
   * which it begins.
   */
  getDays(sport: SportsType, now: Date): number[] {
    const start = dayStartMs[sport]
    const today = Math.floor((now.getTime() + beijingMs - start) / dayMs)
    return Array.from(
      { length: 2 * daysAround + 1 },
      (_, index) => (today + index - daysAround) * dayMs + start - beijingMs,
    )
  },

  /** The date of a match day in Beijing, wherever the phone is. The result is midnight in UTC on that date. */
  getDate: (day: number): Date => new Date(Math.floor((day + beijingMs) / dayMs) * dayMs),
}
