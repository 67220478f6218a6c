import { type Calendar, type Fixture, longest, roundsOf } from './calendar.ts'
import type { Competition } from './competition.ts'
import type { Sport } from './sport.ts'

type Seasons = Pick<Sport<never, never>, 'calendar' | 'hadEnded' | 'editsOf'>

/** How many seasons of a competition the app can open. */
const openSeasons = 7

export interface Season {
  readonly season: number
  /** The season's name, such as "2026-2027". */
  readonly name: string
}

/** The seasons that the app can open, the newest first. */
export function seasonsOf(calendar: Calendar, competition: Competition, now: number): Season[] {
  const { season: current } = calendar.current(competition, now)
  return Array.from({ length: openSeasons }, (_, back) => ({
    season: current - back,
    name: calendar.seasonName(competition, current - back),
  }))
}

/** The season that a feed asks for by its name, or else the present one. */
export const seasonNamed = (
  calendar: Calendar,
  competition: Competition,
  name: string | undefined,
  now: number,
): number => {
  const seasons = seasonsOf(calendar, competition, now)
  return (seasons.find((season) => season.name === name) ?? seasons[0]!).season
}

interface Kept<T> {
  /** No match ends between these two moments, so the sum stays valid. */
  readonly from: number
  readonly until: number
  readonly edits: number
  readonly count: number
  readonly sum: T
}

/**
 * Something that is counted from all matches of a season that are over by now, such as its table or its scorers. Some
 * of these sums take half a second. So each is kept until another match ends or a test changes one.
 */
export class SeasonSums<T> {
  private readonly kept = new Map<string, Kept<T>>()
  private readonly sport: Seasons
  private readonly sumOf: (ended: readonly Fixture[], competition: Competition, season: number) => T

  /** `sumOf` gets the matches in the order of their rounds. */
  constructor(
    sport: Seasons,
    sumOf: (ended: readonly Fixture[], competition: Competition, season: number) => T,
  ) {
    this.sport = sport
    this.sumOf = sumOf
  }

  of(competition: Competition, season: number, now: number): T {
    const key = `${competition.id} ${season}`
    const edits = this.sport.editsOf(competition)
    const kept = this.kept.get(key)
    const isValid = kept?.edits === edits
    if (isValid && kept.from <= now && now < kept.until) return kept.sum

    const { ended, until } = this.endedBy(competition, season, now)
    const count = ended.length
    // Matches end one after another. So the same number of matches means the same matches.
    const sum = isValid && kept.count === count ? kept.sum : this.sumOf(ended, competition, season)
    this.kept.set(key, { from: now, until, edits, count, sum })
    return sum
  }

  private endedBy(competition: Competition, season: number, now: number) {
    const { calendar } = this.sport
    const ended: Fixture[] = []
    let until = Number.POSITIVE_INFINITY
    for (let round = 0; round < roundsOf(competition); round++) {
      for (const fixture of calendar.round(competition, season, round)) {
        if (this.sport.hadEnded(fixture, now)) ended.push(fixture)
        else if (fixture.startsAt > now) until = Math.min(until, fixture.startsAt)
        else if (fixture.startsAt + longest > now) until = now
      }
    }
    return { ended, until }
  }
}
