const secondsOfDay = 86_400

/** The matches of a day that is not today's, or their leagues. */
export interface MatchDayQuery {
  /** When the match day begins, as `ScheduleQueryDaysHelper` has it. */
  readonly day: number
  readonly listType: number
}

/** The day as the servers want it: in seconds. */
export function secondsOf({ day }: MatchDayQuery): readonly [begin: number, end: number] {
  const begin = Math.trunc(day / 1000)
  return [begin, begin + secondsOfDay]
}

/** A time as the servers have it in these lists. */
export function timeOfSeconds(seconds: bigint): Date {
  const time = new Date(Number(seconds) * 1000)
  if (Number.isNaN(time.getTime())) throw new RangeError(`No time has the second ${seconds}`)
  return time
}
