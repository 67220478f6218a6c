import type { Fixture } from './calendar.ts'
import type { Sport } from './sport.ts'

type Seasons = Pick<Sport<never, never>, 'calendar' | 'hadEnded'>

const isPlayedBy =
  (teamIds: readonly number[]) =>
  ({ homeId, awayId }: Fixture) =>
    teamIds.every((id) => id === homeId || id === awayId)

const competitionsOf = ({ calendar }: Seasons, teamIds: readonly number[]) =>
  calendar.competitions.filter((competition) => teamIds.every((id) => competition.teamIds.includes(id)))

/**
 * The matches that a team has played to the end, or two teams against each other, up to a moment. The newest come
 * first.
 */
export function playedMatches(
  sport: Seasons,
  teamIds: readonly number[],
  at: number,
  atMost: number,
): Fixture[] {
  const { calendar } = sport
  const isTheirs = isPlayedBy(teamIds)
  return competitionsOf(sport, teamIds)
    .flatMap((competition) => {
      const found: Fixture[] = []
      const { season, round } = calendar.current(competition, at)
      for (let back = 0; found.length < atMost; back++) {
        const fixtures = calendar.round(competition, season, round - back)
        // Matches before this day have no valid number, so nobody could open them.
        if (fixtures[0] && fixtures[0].id <= 0) break
        found.push(...fixtures.filter((fixture) => isTheirs(fixture) && sport.hadEnded(fixture, at)))
      }
      return found
    })
    .sort((a, b) => b.startsAt - a.startsAt)
    .slice(0, atMost)
}

/**
 * How many rounds ahead the next matches are searched. For a team that is out of a cup, the next one is when the cup
 * begins anew.
 */
const roundsAhead = 12

/** A team's next matches after a moment, as far as they are known now. */
export function comingMatches(
  sport: Seasons,
  teamId: number,
  after: number,
  now: number,
  atMost: number,
): Fixture[] {
  const { calendar } = sport
  return competitionsOf(sport, [teamId])
    .flatMap((competition) => {
      const { season, round } = calendar.current(competition, after)
      return Array.from({ length: roundsAhead }, (_, ahead) => round + ahead).flatMap((next) =>
        calendar.isDrawn(competition, season, next, now) ? calendar.round(competition, season, next) : [],
      )
    })
    .filter((fixture) => isPlayedBy([teamId])(fixture) && fixture.startsAt > after)
    .sort((a, b) => a.startsAt - b.startsAt)
    .slice(0, atMost)
}
