import type { Fixture } from './calendar.ts'
import { teamIdOfPlayer } from './competition.ts'
import type { Football } from './football.ts'
import { footballCourse, starters } from './football_course.ts'
import { squad } from './players.ts'

/** What a player did in a season of one competition. */
export interface FootballFigures {
  readonly playerId: number
  readonly teamId: number
  started: number
  /** How often the player came on as a substitute. */
  cameOn: number
  /** All goals, but no own goals and none of a shoot-out. */
  goals: number
  homeGoals: number
  /** The goals in matches that the player started. */
  goalsAsStarter: number
  penalties: number
  assists: number
  yellows: number
  reds: number
}

const noFigures = (playerId: number): FootballFigures => ({
  playerId,
  teamId: teamIdOfPlayer(playerId),
  started: 0,
  cameOn: 0,
  goals: 0,
  homeGoals: 0,
  goalsAsStarter: 0,
  penalties: 0,
  assists: 0,
  yellows: 0,
  reds: 0,
})

/** The figures of everybody who played in these matches. */
export function footballFigures(
  football: Football,
  matches: readonly Fixture[],
): ReadonlyMap<number, FootballFigures> {
  const all = new Map<number, FootballFigures>()
  const of = (playerId: number) => {
    let figures = all.get(playerId)
    if (!figures) {
      figures = noFigures(playerId)
      all.set(playerId, figures)
    }
    return figures
  }
  for (const fixture of matches) {
    const inStart = new Set(
      [fixture.homeId, fixture.awayId].flatMap((teamId) => squad(teamId, starters).map(({ id }) => id)),
    )
    for (const id of inStart) of(id).started++
    for (const deed of footballCourse(fixture, football.pastTimeline(fixture).events)) {
      const { kind, period, playerId, otherId } = deed
      if (period === 4) continue
      const figures = of(playerId)
      if (kind === 'change') figures.cameOn++
      else if (kind === 'yellow') figures.yellows++
      else if (kind === 'red' || kind === 'secondYellow') figures.reds++
      else if (kind === 'goal' || kind === 'penalty') {
        figures.goals++
        if (deed.isHome) figures.homeGoals++
        if (inStart.has(playerId)) figures.goalsAsStarter++
        if (kind === 'penalty') figures.penalties++
        if (otherId !== undefined) of(otherId).assists++
      }
    }
  }
  return all
}
