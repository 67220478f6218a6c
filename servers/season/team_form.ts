import type { Fixture } from './calendar.ts'
import type { Football } from './football.ts'
import { isGoal, minuteOf } from './football_match.ts'
import { type FootballStatistics, footballStatistics } from './football_statistics.ts'

/** A team's average figures in these matches. */
export function averageOf(
  football: Football,
  teamId: number,
  matches: readonly Fixture[],
): (name: keyof FootballStatistics) => number {
  const all = matches.map((fixture) => ({
    side: fixture.homeId === teamId ? 0 : 1,
    statistics: footballStatistics(fixture, football.timeline(fixture), Number.POSITIVE_INFINITY),
  }))
  return (name) => all.reduce((sum, { statistics, side }) => sum + statistics[name][side]!, 0) / all.length
}

export const goalPeriods = ['1-15', '16-30', '31-45', '46-60', '61-75', '76-90'] as const

/** How many of the goals in these matches fell in each period. Extra time is left out. */
export function goalsByPeriod(football: Football, teamId: number, matches: readonly Fixture[]) {
  const scored = goalPeriods.map(() => 0)
  const conceded = goalPeriods.map(() => 0)
  for (const fixture of matches) {
    const timeline = football.timeline(fixture)
    for (const event of timeline.events) {
      if (event.period > 2 || !isGoal(event)) continue
      const counts = event.isHome === (fixture.homeId === teamId) ? scored : conceded
      counts[Math.floor((minuteOf(timeline, event)[0] - 1) / 15)]!++
    }
  }
  return { scored, conceded }
}

/** How often a result at half-time led to a result at the end. 0 is a win, 1 a draw and 2 a loss. */
export function halfAndFull(football: Football, teamId: number, matches: readonly Fixture[]) {
  const results = matches.map((fixture) => {
    const { half, full } = football.outcomeOf(fixture)
    const [own, other] = fixture.homeId === teamId ? [0, 1] : [1, 0]
    const resultOf = (score: readonly number[]) => 1 - Math.sign(score[own]! - score[other]!)
    return { half: resultOf(half), full: resultOf(full) }
  })
  return (half: number, full: number): number =>
    results.filter((result) => result.half === half && result.full === full).length
}
