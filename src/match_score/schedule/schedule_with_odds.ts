import { readable, withoutRepeats } from '#/match/feed/feed.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'

/** A match in the list of a day that is not today's. */
export type ScheduleWithOdds<S extends SportSchedule = SportSchedule> = S & {
  /** Of the bookmaker that was asked for. */
  readonly odds?: ScheduleOddsModel
}

/** Leaves out the matches that can't be read, unless that is all of them, and those that the reply repeats. */
export function toSchedules<Message extends { readonly id: number }, S>(
  matches: readonly Message[],
  convert: (match: Message) => S,
): readonly S[] {
  return readable(withoutRepeats(matches), convert)
}
