/*
 * Spreads a known outcome over time, as phases and events with exact moments. The halves come
 * first, then extra time and the shoot-out if the outcome has them, and `end` moves on with each
 * stage. A match that breaks off is cut back at the end. Goals follow the outcome exactly, while
 * cards, corners and the like are drawn from keys with the match's id.
 */
import { type Fixture, minute, type Pair } from './calendar.ts'
import {
  type FootballEvent,
  type FootballEventKind,
  type FootballOutcome,
  type FootballPhase,
  FootballStatus,
  type FootballTimeline,
} from './football_match.ts'
import { between, chance, count } from './random.ts'

const neverPlayed: readonly number[] = [
  FootballStatus.postponed,
  FootballStatus.cancelled,
  FootballStatus.pending,
]

/** A course of the match that leads to this outcome. */
export function createFootballTimeline(fixture: Fixture, outcome: FootballOutcome): FootballTimeline {
  const { id, startsAt } = fixture
  const { fate, half, full, overtime, kicks } = outcome
  if (neverPlayed.includes(fate)) {
    // The single phase begins three hours before the planned start, so the status shows ahead of
    // time. Without a first half, `kickOffOf` finds no time.
    return { outcome, phases: [{ at: startsAt - 180 * minute, status: fate }], events: [] }
  }

  const firstStart = startsAt + between(0, 180, 14, id) * 1000
  const firstAdded = between(1, 4, 15, id)
  const firstEnd = firstStart + (45 + firstAdded) * minute
  const halfStart = firstEnd + 15 * minute
  const secondAdded = between(2, 8, 16, id)
  let end = halfStart + (45 + secondAdded) * minute
  const phases: FootballPhase[] = [
    ...halfPhases(FootballStatus.firstHalf, firstStart, firstAdded),
    { at: firstEnd, status: FootballStatus.half, halfStart: firstStart },
    ...halfPhases(FootballStatus.secondHalf, halfStart, secondAdded),
  ]
  const events = [
    ...periodEvents(fixture, 1, firstStart, firstEnd, half),
    ...periodEvents(fixture, 2, halfStart, end, [full[0] - half[0], full[1] - half[1]]),
  ]

  if (overtime) {
    phases.push({ at: end, status: FootballStatus.overtime, halfStart })
    // The phase begins when the second half ends, but events can only fall after a pause of 4
    // minutes.
    const start = end + 4 * minute
    end = start + 33 * minute
    events.push(...periodEvents(fixture, 3, start, end, overtime))
  }
  if (kicks) {
    phases.push({ at: end, status: FootballStatus.penalties, halfStart })
    const shootOut = shootOutEvents(end, kicks)
    events.push(...shootOut)
    // At least one kick is needed here. The last element is the latest kick, as `shootOutEvents`
    // returns them in order.
    end = shootOut.at(-1)!.at + minute
  }
  // An interrupted or cut match stops 5 to 30 minutes into the second half. Later phases and
  // events are dropped below.
  if (fate !== FootballStatus.ended) end = halfStart + between(5, 30, 17, id) * minute
  // The final phase comes last because the others must begin before `end`. The events need
  // sorting, as they were made by side and kind, and `footballStateAt` stops at the first one
  // after its moment.
  return {
    outcome,
    phases: [...phases.filter(({ at }) => at < end), { at: end, status: fate, halfStart }],
    events: events.filter(({ at }) => at < end).sort((a, b) => a.at - b.at),
  }
}

/** The phases of a half. The added time is shown one minute before it begins. */
const halfPhases = (status: number, start: number, addedTime: number): FootballPhase[] => [
  { at: start, status, halfStart: start },
  { at: start + 44 * minute, status, halfStart: start, addedTime },
]

function periodEvents(
  { id }: Fixture,
  period: 1 | 2 | 3,
  start: number,
  end: number,
  goals: Pair,
): FootballEvent[] {
  const events: FootballEvent[] = []
  // Scales the means below, which are for 95 minutes: extra time of 33 minutes gives about 0.35,
  // so a mean of 5 corners becomes 1.7 for each side.
  const share = (end - start) / (95 * minute)
  // Each random draw has its own number, so that none depends on another.
  let draw = period * 1000
  const happens = (probability: number) => chance(6, id, draw++) < probability
  const times = (mean: number) => Array(count(mean * share, 7, id, draw++)).keys()

  for (const isHome of [true, false]) {
    const add = (kind: FootballEventKind, from = start) => {
      // Keeps events off the edges of the span: in 50 minutes, the earliest falls after one
      // minute.
      const at = Math.round(from + (0.02 + 0.97 * chance(9, id, draw++)) * (end - from))
      events.push({ at, kind, isHome, period })
      return at
    }

    // Each goal goes to the side that gains from it, own goals too, so the score matches the
    // outcome. The second draw happens only if the first fails, which makes penalties 9.6% of
    // goals.
    for (let goal = 0; goal < goals[isHome ? 0 : 1]; goal++)
      add(happens(0.04) ? 'ownGoal' : happens(0.1) ? 'penalty' : 'goal')
    for (const _ of times(5)) add('corner')
    for (const _ of times(1.8)) add('yellow')
    if (happens(0.05 * share)) add('red')
    // The inner call runs first and returns the time of the first yellow, so the second card can't
    // come before it.
    if (happens(0.05 * share)) add('secondYellow', add('yellow'))
    if (happens(0.03 * share)) add('missedPenalty')
    if (happens(0.04)) add('decision')
    const changes = period === 2 ? between(2, 4, 10, id, draw++) : 0
    for (let change = 0; change < changes; change++) add('change')
  }
  return events
}

export function shootOutEvents(start: number, kicks: readonly [home: string, away: string]): FootballEvent[] {
  return [0, 1, 2, 3, 4].flatMap((round) =>
    kicks.flatMap((ofSide, side) => {
      // Sides take turns, home first, 45 seconds apart: round 0 has kicks at 45 and 90 seconds. A
      // side with four kicks has none in the fifth round, because the shoot-out was already
      // decided.
      const kick = ofSide[round]
      if (!kick) return []
      return {
        at: start + (round * 2 + side + 1) * 45_000,
        kind: kick === 'G' ? 'penalty' : 'missedPenalty',
        isHome: side === 0,
        period: 4,
      } as const
    }),
  )
}
