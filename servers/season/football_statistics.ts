/*
 * Turns a timeline and a moment into figures for both sides. Events up to that moment are counted,
 * and draws keyed by the match's id, scaled by the share of play so far, are added to several of
 * the counts. Totals are built from their parts: shots go into the dangerous attacks, and those
 * into the attacks, so the figures stay consistent with each other.
 */
import { type Fixture, minute, type Pair, pairOf } from './calendar.ts'
import {
  type FootballEvent,
  type FootballEventKind,
  FootballStatus,
  type FootballTimeline,
  footballStateAt,
  footballStrength,
} from './football_match.ts'
import { between, chance } from './random.ts'

export interface FootballStatistics {
  readonly corners: Pair
  readonly halfCorners: Pair
  readonly yellows: Pair
  readonly reds: Pair
  readonly shots: Pair
  readonly onTarget: Pair
  readonly offTarget: Pair
  readonly blocked: Pair
  readonly attacks: Pair
  readonly dangerousAttacks: Pair
  /** Both are percentages. */
  readonly possession: Pair
  readonly passAccuracy: Pair
  readonly passes: Pair
  readonly fouls: Pair
  readonly freeKicks: Pair
  readonly offsides: Pair
  readonly saves: Pair
  readonly changes: Pair
}

const running: readonly number[] = [
  FootballStatus.firstHalf,
  FootballStatus.secondHalf,
  FootballStatus.overtime,
]

/** How much of ninety minutes with added time has been played. Extra time makes it more than 1. */
function played({ phases }: FootballTimeline, now: number): number {
  // Each phase lasts until the next one begins or until `now`, and a phase still ahead gives 0.
  // Both phases of a half add up. Halves of 48 and 51 minutes make 99 / 96, so long added time can
  // also pass 1.
  const times = phases.map(({ at, status }, index) =>
    running.includes(status) ? Math.max(Math.min(phases[index + 1]?.at ?? now, now) - at, 0) : 0,
  )
  return times.reduce((sum, time) => sum + time, 0) / (96 * minute)
}

const sumOf = (...pairs: readonly Pair[]): Pair =>
  pairOf((side) => pairs.reduce((sum, pair) => sum + pair[side], 0))
const swapped = ([home, away]: Pair): Pair => [away, home]

/**
 * A match's statistics. Some are counted from its events. The others grow with the time played, so that no number ever
 * falls.
 */
export function footballStatistics(
  { id, homeId, awayId }: Fixture,
  timeline: FootballTimeline,
  now: number,
): FootballStatistics {
  const share = played(timeline, now)
  // Without period 4, the kicks of a shoot-out add no goals or shots.
  const events = timeline.events.filter(({ at, period }) => at <= now && period !== 4)
  const countOf = (isCounted: (event: FootballEvent) => boolean) => {
    const counted = events.filter(isCounted)
    const home = counted.filter(({ isHome }) => isHome).length
    return [home, counted.length - home] as Pair
  }
  const happened = (...kinds: readonly FootballEventKind[]) => countOf(({ kind }) => kinds.includes(kind))
  let draw = 0
  const grown = (low: number, high: number): Pair => {
    // The counter is part of the draw's key, so adding or moving a call of `grown` changes the
    // figures drawn after it.
    draw++
    return pairOf((side) => Math.floor(share * between(low, high, 60, id, side, draw)))
  }

  const { corners, yellows, reds } = footballStateAt(timeline, now)
  const goals = happened('goal', 'penalty')
  // The grown part is what the other side's `saves` show, because they take the goals off again.
  const onTarget = sumOf(goals, grown(1, 5))
  const offTarget = sumOf(happened('missedPenalty'), grown(2, 8))
  const blocked = grown(0, 5)
  const shots = sumOf(onTarget, offTarget, blocked)
  const dangerousAttacks = sumOf(shots, corners, grown(15, 40))
  const fouls = sumOf(happened('yellow', 'secondYellow', 'red'), grown(5, 12))
  const offsides = grown(0, 4)
  // Passes are computed from this fixed value. With `possession`, which also moves down, their
  // number could fall during a match.
  const onBall = 50 + 7 * (footballStrength(homeId) - footballStrength(awayId))
  // The share of possession swings less and less, as an average over a longer time does.
  const mood = (chance(61, id, Math.floor(share * 20)) - 0.5) * 16 * Math.max(1 - share, 0)
  const possession = Math.round(onBall + mood)
  return {
    corners,
    halfCorners: countOf(({ kind, period }) => kind === 'corner' && period === 1),
    yellows,
    reds,
    shots,
    onTarget,
    offTarget,
    blocked,
    attacks: sumOf(dangerousAttacks, grown(35, 70)),
    dangerousAttacks,
    possession: [possession, 100 - possession],
    passes: pairOf((side) => Math.floor(share * 8.6 * (side === 0 ? onBall : 100 - onBall))),
    passAccuracy: pairOf((side) => between(68, 91, 62, id, side)),
    fouls,
    freeKicks: swapped(sumOf(fouls, offsides)),
    offsides,
    saves: pairOf((side) => onTarget[1 - side]! - goals[1 - side]!),
    changes: happened('change'),
  }
}
