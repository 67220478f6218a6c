import type { SportsType } from '#/core/type/sports_type.ts'
import { beijingMs, dayMs, matchDayStart } from '#/match/helper/match_day.ts'

const daysAround = 7

export const ScheduleQueryDaysHelper = {
  /**
   * The seven match days before the current one, the current one, and the seven after it. Each is given as the time at
   * which it begins.
   */
  getDays(sport: SportsType, now: Date): number[] {
    const today = matchDayStart(sport, now)
    return Array.from({ length: 2 * daysAround + 1 }, (_, index) => today + (index - daysAround) * dayMs)
  },

  /** The date of a match day in Beijing, wherever the phone is. The result is midnight in UTC on that date. */
  getDate: (day: number): Date => new Date(Math.floor((day + beijingMs) / dayMs) * dayMs),
}
