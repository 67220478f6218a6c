import { collegeId } from './basketball_competitions.ts'
import { type Fixture, minute, type Pair, pairOf } from './calendar.ts'
import { between, chance } from './random.ts'

export const BasketballStatus = {
  postponed: -5,
  cancelled: -4,
  interrupted: -3,
  pending: -2,
  ended: -1,
  notStarted: 0,
  first: 1,
  /** The third and the fourth quarter are 3 and 4. */
  second: 2,
  /** Further overtimes follow, with the next numbers. */
  overtime: 5,
  half: 50,
} as const

export interface BasketballOutcome {
  /** The status in which the match ends. */
  readonly fate: number
  /** The points of each quarter. A match in halves has only the first and the third of them. */
  readonly quarters: readonly Pair[]
  readonly overtimes: readonly Pair[]
}

/**
 * Points in a match, without the player. `basketballCourse` computes who scored them and what else happened; the lists
 * don't need that.
 */
export interface BasketballPlay {
  readonly at: number
  readonly isHome: boolean
  readonly points: number
  /** The period as the status of the match. */
  readonly period: number
  /** Something that a test asked for, in place of points. */
  readonly call?: BasketballCall
}

export type BasketballCall = 'timeout' | 'change'

export interface BasketballPhase {
  readonly at: number
  readonly status: number
  /** The length of the period on the clock. The clock takes `lasts` milliseconds to run down to 0. */
  readonly seconds?: number
  readonly lasts?: number
}

export interface BasketballTimeline {
  readonly outcome: BasketballOutcome
  readonly phases: readonly BasketballPhase[]
  readonly events: readonly BasketballPlay[]
}

const fates = [
  [0.006, BasketballStatus.postponed],
  [0.01, BasketballStatus.cancelled],
  [0.014, BasketballStatus.pending],
  [0.018, BasketballStatus.interrupted],
] as const

const neverPlayed: readonly number[] = [
  BasketballStatus.postponed,
  BasketballStatus.cancelled,
  BasketballStatus.pending,
]

export const basketballStrength = (teamId: number): number => chance(27, teamId) * 2 - 1

export const hasHalves = ({ competition }: Fixture) => competition.id === collegeId

/** The points that each side can expect in a whole match. */
export const expectedPoints = ({ homeId, awayId }: Fixture): Pair => {
  const difference = basketballStrength(homeId) - basketballStrength(awayId)
  return [106 + 6 * difference, 102 - 6 * difference]
}

export const total = (periods: readonly Pair[], side: 0 | 1): number =>
  periods.reduce((sum, period) => sum + period[side], 0)

export function playBasketball(fixture: Fixture): BasketballOutcome {
  const { id } = fixture
  const expected = expectedPoints(fixture)
  const period = (share: number, seed: number): Pair =>
    pairOf((side) => Math.round(expected[side] * share * (0.75 + 0.5 * chance(seed, side, id))))
  const quarters = hasHalves(fixture)
    ? [period(0.36, 1), [0, 0] as Pair, period(0.36, 3), [0, 0] as Pair]
    : [1, 2, 3, 4].map((seed) => period(0.25, seed))
  const overtimes: Pair[] = []
  const isEven = () => total(quarters, 0) + total(overtimes, 0) === total(quarters, 1) + total(overtimes, 1)
  while (isEven()) {
    const next = period(0.1, 5 + overtimes.length)
    // The last possible overtime must have a winner.
    overtimes.push(
      overtimes.length === overtimesAtMost - 1 && next[0] === next[1] ? [next[0] + 2, next[1]] : next,
    )
  }
  const at = chance(9, id)
  const fate = (!fixture.isDecider && fates.find(([limit]) => at < limit)?.[1]) || BasketballStatus.ended
  return { fate, quarters, overtimes }
}

export const overtimeMinutes = 5
export const overtimesAtMost = 6

export function playPeriod({ id }: Fixture, status: number, at: number, minutes: number, points: Pair) {
  // The clock stands still for more than half of the time.
  const lasts = minutes * 2.2 * minute
  const events: BasketballPlay[] = []
  let seed = status * 1000
  for (const isHome of [true, false]) {
    let left = points[isHome ? 0 : 1]
    while (left > 0) {
      const how = chance(10, id, seed++)
      const scored = Math.min(left, how < 0.2 ? 3 : how < 0.85 ? 2 : 1)
      left -= scored
      const moment = Math.round(at + (0.01 + 0.98 * chance(11, id, seed++)) * lasts)
      events.push({ at: moment, isHome, points: scored, period: status })
    }
  }
  return { phase: { at, status, seconds: minutes * 60, lasts }, events }
}

export function createBasketballTimeline(fixture: Fixture, outcome: BasketballOutcome): BasketballTimeline {
  const { id, startsAt, competition } = fixture
  const { fate, quarters, overtimes } = outcome
  if (neverPlayed.includes(fate)) {
    return { outcome, phases: [{ at: startsAt - 180 * minute, status: fate }], events: [] }
  }
  const phases: BasketballPhase[] = []
  const events: BasketballPlay[] = []
  const play = (status: number, start: number, minutes: number, points: Pair) => {
    const period = playPeriod(fixture, status, start, minutes, points)
    phases.push(period.phase)
    events.push(...period.events)
    return start + period.phase.lasts
  }

  const quarterMinutes = hasHalves(fixture) ? 20 : competition.isHot ? 12 : 10
  let end = startsAt + between(0, 300, 13, id) * 1000
  for (const [index, points] of quarters.entries()) {
    if (hasHalves(fixture) && index % 2 === 1) continue
    if (index === 2) {
      phases.push({ at: end, status: BasketballStatus.half })
      end += 15 * minute
    }
    end = play(BasketballStatus.first + index, end, quarterMinutes, points)
    if (index === 0 || index === 2) end += 2 * minute
  }
  for (const [index, points] of overtimes.entries()) {
    end = play(BasketballStatus.overtime + index, end + 2 * minute, overtimeMinutes, points)
  }
  if (fate !== BasketballStatus.ended) end -= between(10, 40, 14, id) * minute
  return {
    outcome,
    phases: [...phases.filter(({ at }) => at < end), { at: end, status: fate }],
    events: events.filter(({ at }) => at < end).sort((a, b) => a.at - b.at),
  }
}

/** The time on the clock, such as "07:31", or "00:04.7" in the last minute. */
function clockText(seconds: number): string {
  const isLastMinute = seconds < 60
  const left = isLastMinute ? Math.floor(seconds * 10) / 10 : Math.floor(seconds)
  const rest = isLastMinute ? left.toFixed(1).padStart(4, '0') : String(left % 60).padStart(2, '0')
  return `${String(Math.floor(left / 60)).padStart(2, '0')}:${rest}`
}

export interface BasketballState {
  readonly status: number
  /** The time that is left in the running period. */
  readonly clock?: string
  readonly score: Pair
  /** A quarter that hasn't begun is undefined. */
  readonly quarters: readonly (Pair | undefined)[]
  /** The points of all overtimes together. */
  readonly overtime?: Pair
}

export function basketballStateAt({ phases, events }: BasketballTimeline, now: number): BasketballState {
  let phase: BasketballPhase = { at: 0, status: BasketballStatus.notStarted }
  const points = new Map<number, Pair>()
  for (const next of phases) {
    if (next.at > now) break
    phase = next
    if (next.seconds) points.set(next.status, [0, 0])
  }
  const score: Pair = [0, 0]
  for (const event of events) {
    if (event.at > now) break
    const side = event.isHome ? 0 : 1
    score[side] += event.points
    points.get(event.period)![side] += event.points
  }
  let clock: string | undefined
  if (phase.seconds && phase.lasts) {
    clock = clockText(phase.seconds * Math.max(0, 1 - (now - phase.at) / phase.lasts))
  }
  const overtimes = [...points]
    .filter(([period]) => period >= BasketballStatus.overtime)
    .map(([, pair]) => pair)
  return {
    status: phase.status,
    clock,
    score,
    quarters: [1, 2, 3, 4].map((period) => points.get(period)),
    overtime: overtimes.length > 0 ? pairOf((side) => total(overtimes, side)) : undefined,
  }
}
