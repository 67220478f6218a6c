import { day, type Fixture, hour } from '../season/calendar.ts'

const startOfDayInChina = (time: number) => Math.floor((time + 8 * hour) / day) * day - 8 * hour

/** When a price changed: "early" before the day of the match, "live" on that day, "running" from the kick-off on. */
export function changeKind(
  { startsAt }: Fixture,
  kickOff: number | undefined,
  at: number,
): 'early' | 'live' | 'running' {
  if (kickOff !== undefined && at >= kickOff) return 'running'
  return at < startOfDayInChina(startsAt) ? 'early' : 'live'
}
