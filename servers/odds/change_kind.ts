import { day, type Fixture, hour } from '../season/calendar.ts'

const startOfDayInChina = (time: number) => Math.floor((time + 8 * hour) / day) * day - 8 * hour

/** Bets are early until the day of the match, and running from its kick-off on. */
export function changeKind(
  { startsAt }: Fixture,
  kickOff: number | undefined,
  at: number,
): 'early' | 'live' | 'running' {
  if (kickOff !== undefined && at >= kickOff) return 'running'
  return at < startOfDayInChina(startsAt) ? 'early' : 'live'
}
