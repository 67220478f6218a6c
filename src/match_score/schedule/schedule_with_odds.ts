import { readable, withoutRepeats } from '#/match/feed/feed.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'

/** A match in the list of another day than today. */
export type ScheduleWithOdds<S extends SportSchedule = SportSchedule> = S & {
  /** The odds of the bookmaker that was requested. */
  readonly odds?: ScheduleOddsModel
}

/**
 * Converts the matches of a reply. Repeated matches and those that can't be read are left out. Throws if none can be
 * read.
 */
export function toSchedules<Message extends { readonly id: number }, S>(
  matches: readonly Message[],
  convert: (match: Message) => S,
): readonly S[] {
  return readable(withoutRepeats(matches), convert)
}
