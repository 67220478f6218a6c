const secondsOfDay = 86_400

/** A request for the matches of another day than today, or for their leagues. */
export interface MatchDayQuery {
  /** The time at which the match day begins, from `ScheduleQueryDaysHelper`. */
  readonly day: number
  readonly listType: number
}

/** The begin and the end of the day in seconds, as the servers expect them. */
export function secondsOf({ day }: MatchDayQuery): readonly [begin: number, end: number] {
  const begin = Math.trunc(day / 1000)
  return [begin, begin + secondsOfDay]
}

/** Converts a time from these lists, which the servers send in seconds. */
export function timeOfSeconds(seconds: bigint): Date {
  const time = new Date(Number(seconds) * 1000)
  if (Number.isNaN(time.getTime())) throw new RangeError(`No time has the second ${seconds}`)
  return time
}
