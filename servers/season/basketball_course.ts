import { BasketballGame, type Deed, type DeedKind } from './basketball_game.ts'
import type { BasketballTimeline } from './basketball_match.ts'
import type { Fixture } from './calendar.ts'
import { chance } from './random.ts'

/** Besides the points, about one thing happens in each stretch of the match. In seconds on the clock. */
const stretch = 15

interface Moment {
  readonly at: number
  /** The order of moments with the same time. */
  readonly order: number
  readonly happen: () => void
}

/**
 * All that has happened in a match so far. It is computed in the order of time, without knowing what comes later. So
 * when a test changes the match now, everything that was told before remains true.
 */
export function basketballCourse(
  fixture: Fixture,
  { phases, events }: BasketballTimeline,
  now: number,
): BasketballGame {
  const game = new BasketballGame(fixture)
  const moments: Moment[] = []
  for (const [index, { at, status, seconds, lasts }] of phases.entries()) {
    const add = (time: number, order: number, happen: () => void) =>
      moments.push({ at: time, order: index * 3 + order, happen })
    if (seconds && lasts) {
      const end = Math.min(at + lasts, phases[index + 1]?.at ?? Number.POSITIVE_INFINITY)
      add(at, 0, () => game.begin(status, (time) => seconds * (1 - (Math.min(time, end) - at) / lasts)))
      for (let passed = 0; passed < seconds; passed += stretch) {
        const time = at + ((passed + stretch * chance(62, fixture.id, status, passed)) / seconds) * lasts
        if (time < end) add(time, 1, () => game.passTime())
      }
      for (const { period, at: time, isHome, points, call } of events) {
        if (period === status)
          add(time, 1, () => (call ? game.call(isHome, call) : game.shoot(isHome, points)))
      }
      add(end, 2, () => game.finish())
    } else if (status < 0) add(at, 0, () => game.end())
  }
  for (const { at, happen } of moments.sort((a, b) => a.at - b.at || a.order - b.order)) {
    if (at > now) break
    game.runTo(at)
    happen()
  }
  game.runTo(now)
  return game
}

export interface Shots {
  readonly made: number
  readonly tried: number
}

/** What these events of a player or of a side add up to. */
export function tally(deeds: readonly Deed[]) {
  const all = (...kinds: DeedKind[]) => deeds.filter(({ kind }) => kinds.includes(kind))
  const shots = (...kinds: DeedKind[]): Shots => {
    const tried = all(...kinds)
    return { made: tried.filter(({ points }) => points > 0).length, tried: tried.length }
  }
  const sum = (list: readonly Deed[]) => list.reduce((total, { points }) => total + points, 0)
  return {
    points: sum(deeds),
    inside: sum(all('layup')),
    field: shots('layup', 'jumper', 'three'),
    threes: shots('three'),
    freeThrows: shots('freeThrow'),
    attackRebounds: all('attackRebound').length,
    defenceRebounds: all('defenceRebound').length,
    assists: all('assist').length,
    steals: all('steal').length,
    blocks: all('block').length,
    turnovers: all('turnover').length,
    fouls: all('foul').length,
    timeouts: all('timeout').length,
  }
}

export type Tally = ReturnType<typeof tally>
