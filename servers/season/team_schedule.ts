import { type Calendar, day, type Fixture, hour } from './calendar.ts'

export interface ScheduleQuestion {
  readonly teamId: number
  /** Without a year, the matches of all years count. */
  readonly year?: number
  /** Asks for the page before this match; `after` asks for the page after one. */
  readonly before?: Fixture
  readonly after?: Fixture
  /** Leaves out the matches that are still to come. */
  readonly isPast?: boolean
}

const pageSize = 20
const comingAtFirst = 15
const firstYear = 2022

/** Years begin by the time in China. */
const startOf = (year: number) => Date.UTC(year, 0, 1) - 8 * hour
const yearOf = (time: number) => new Date(time + 8 * hour).getUTCFullYear()

type Place = Pick<Fixture, 'startsAt' | 'id'>
const compare = (a: Place, b: Place) => a.startsAt - b.startsAt || a.id - b.id

/** How many days are searched at a time. */
const stretch = 90 * day
/** No season is longer than this. */
const longestSeason = 366 * day

/** One page of a team's matches in all its competitions, the oldest first. */
export function teamSchedule(calendar: Calendar, question: ScheduleQuestion, now: number) {
  const { teamId, year, before, after, isPast } = question
  const competitions = calendar.competitions.filter(({ teamIds }) => teamIds.includes(teamId))

  /**
   * The team's matches in a span of time, as far as they are known. League matches are known when the season begins,
   * those of a knock-out when it is drawn.
   */
  const known = (from: number, to: number) =>
    calendar
      .between(from, to, competitions)
      .filter(({ homeId, awayId }) => homeId === teamId || awayId === teamId)
      .filter(
        ({ competition, season, round }) =>
          season <= calendar.current(competition, now).season &&
          calendar.isDrawn(competition, season, round, now),
      )

  const start = startOf(year ?? firstYear)
  const end = Math.min(year ? startOf(year + 1) : Number.POSITIVE_INFINITY, now + longestSeason)
  const inside = (time: number) => Math.min(Math.max(time, start), end)

  /**
   * The matches next to a place in the list, the nearest first. They are one more than a page holds if another page
   * follows.
   */
  function beside(place: Place, step: 1 | -1): Fixture[] {
    const found: Fixture[] = []
    let edge = inside(step > 0 ? place.startsAt : place.startsAt + 1)
    while (found.length <= pageSize && edge !== (step > 0 ? end : start)) {
      const next = inside(edge + step * stretch)
      const matches = known(Math.min(edge, next), Math.max(edge, next))
      if (step < 0) matches.reverse()
      found.push(...matches.filter((fixture) => compare(fixture, place) * step > 0))
      edge = next
    }
    return found.slice(0, pageSize + 1)
  }

  const present = { startsAt: now, id: Number.POSITIVE_INFINITY }
  const earlier = after ? [] : beside(before ?? present, -1)
  const later = before ? [] : beside(after ?? present, 1)
  const most =
    isPast && earlier.length > 0 ? 0 : Math.max(after ? pageSize : comingAtFirst, pageSize - earlier.length)
  const coming = later.slice(0, most)
  const past = earlier.slice(0, pageSize - coming.length)

  const thisYear = yearOf(now)
  const isNextKnown = known(startOf(thisYear + 1), startOf(thisYear + 1) + stretch).length > 0
  const lastYear = isNextKnown ? thisYear + 1 : thisYear
  return {
    matches: [...past.reverse(), ...coming],
    hasEarlier: after !== undefined || earlier.length > past.length,
    hasLater: before !== undefined || later.length > coming.length,
    /** The newest year comes first. */
    years: Array.from({ length: lastYear - firstYear + 1 }, (_, ago) => lastYear - ago),
  }
}
