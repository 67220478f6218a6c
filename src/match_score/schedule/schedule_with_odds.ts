import { convertReadable } from '#/core/text/convert_readable.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'

/** A match in the list of a day that is not today's. */
export type ScheduleWithOdds<S extends SportSchedule = SportSchedule> = S & {
  /** Of the bookmaker that was asked for. */
  readonly odds?: ScheduleOddsModel
}

/** Leaves out the matches that can't be read, unless that is all of them. */
export function toSchedules<Message, S>(
  matches: readonly Message[],
  convert: (match: Message) => S,
): readonly S[] {
  const schedules = convertReadable(matches, convert)
  if (matches.length > 0 && schedules.length === 0) throw new SyntaxError('None of the matches can be read')
  return schedules
}
