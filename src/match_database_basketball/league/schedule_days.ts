import { format } from 'date-fns'
import type { BasketballMatchModel } from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'

export interface ScheduleDay {
  /** The day in a form like "2026-12-31". */
  readonly date: string
  readonly matches: readonly BasketballMatchModel[]
}

export function daysOf(matches: readonly BasketballMatchModel[]): ScheduleDay[] {
  const days = new Map<string, BasketballMatchModel[]>()
  for (const match of matches) {
    const date = format(match.matchTime, 'yyyy-MM-dd')
    const day = days.get(date)
    if (day) day.push(match)
    else days.set(date, [match])
  }
  return Array.from(days, ([date, matches]) => ({ date, matches })).sort((a, b) => (a.date < b.date ? -1 : 1))
}

/** The index of the first day that still has a match to come. Undefined unless that day is in the present month. */
export function firstDayToCome(days: readonly ScheduleDay[], now: Date): number | undefined {
  const month = format(now, 'yyyy-MM')
  const place = days.findIndex(
    ({ date, matches }) =>
      date.startsWith(month) && matches.some(({ status }) => status === BasketballMatchStatus.notStarted),
  )
  return place < 0 ? undefined : place
}
