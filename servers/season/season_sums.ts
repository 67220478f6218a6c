import { type Calendar, type Fixture, longest, roundsOf } from './calendar.ts'
import type { Competition } from './competition.ts'
import type { Sport } from './sport.ts'

type Seasons = Pick<Sport<never, never>, 'calendar' | 'hadEnded' | 'editsOf'>

/** How many seasons of a competition can be opened. */
const openSeasons = 7

export interface Season {
  readonly season: number
  /** Such as "2026-2027". */
  readonly name: string
}

/** The newest one first. */
export function seasonsOf(calendar: Calendar, competition: Competition, now: number): Season[] {
  const { season: current } = calendar.current(competition, now)
  return Array.from({ length: openSeasons }, (_, back) => ({
    season: current - back,
    name: calendar.seasonName(competition, current - back),
  }))
}

/** Of which season a feed is asked; the present one when it has no such name. */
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
  /** Between these moments nothing ends. */
  readonly from: number
  readonly until: number
  readonly edits: number
  readonly count: number
  readonly sum: T
}

/**
 * What the matches of a season come to that have ended by now, such as its table or its scorers. A sum is kept until
 * another match ends or a person interferes with one: some take half a second to work out.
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
    // Matches end one after another: as many are the same ones.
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
