import type { Competition } from './competition.ts'
import type { Sport } from './sport.ts'

export interface Honour {
  readonly competition: Competition
  /** The names of the seasons, the newest first. */
  readonly seasons: readonly string[]
}

/**
 * How many seasons of a competition count. Some cups are played every ninth day, so without a limit the list would grow
 * too long.
 */
const remembered = 8

/** What a team has won in the seasons that began after `since`. */
export function honoursOf(
  { calendar, champions }: Pick<Sport<never, never>, 'calendar' | 'champions'>,
  teamId: number,
  now: number,
  since = Number.NEGATIVE_INFINITY,
): Honour[] {
  return calendar.competitions
    .filter(({ teamIds }) => teamIds.includes(teamId))
    .map((competition) => {
      const { season } = calendar.current(competition, now)
      const seasons = Array.from({ length: remembered }, (_, ago) => season - ago - 1)
        .filter((past) => calendar.seasonStart(competition, past) > since)
        .filter((past) => champions.of(competition, past, now) === teamId)
        .map((past) => calendar.seasonName(competition, past))
      return { competition, seasons }
    })
    .filter(({ seasons }) => seasons.length > 0)
}
