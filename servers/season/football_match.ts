import { type Fixture, minute, type Pair } from './calendar.ts'
import type { Names } from './names.ts'
import { chance, count, pick } from './random.ts'

export const FootballStatus = {
  postponed: -14,
  interrupted: -13,
  cut: -12,
  pending: -11,
  cancelled: -10,
  ended: -1,
  notStarted: 0,
  firstHalf: 1,
  half: 2,
  secondHalf: 3,
  overtime: 4,
  penalties: 5,
} as const

/** How a match ends. This is enough for a table and quick to compute. */
export interface FootballOutcome {
  /** The status in which the match ends. */
  fate: number
  half: Pair
  /** The score after ninety minutes, with the goals of the first half. */
  full: Pair
  /** The goals that fell in extra time. */
  overtime?: Pair
  /** Each side's penalties in a shoot-out: "G" for a goal and "M" for a miss. */
  kicks?: readonly [home: string, away: string]
}

export type FootballEventKind =
  | 'goal'
  | 'penalty'
  /** The event's side gets the goal. The player who scored it is from the other side. */
  | 'ownGoal'
  | 'missedPenalty'
  | 'yellow'
  | 'secondYellow'
  | 'red'
  | 'corner'
  | 'change'
  /** A decision of the video referee. */
  | 'decision'

/**
 * An event without the players. `footballCourse` computes who took part; lists of a thousand matches don't need that.
 */
export interface FootballEvent {
  readonly at: number
  readonly kind: FootballEventKind
  readonly isHome: boolean
  /** 1 for the first half, 2 for the second one, 3 for extra time, 4 for the shoot-out. */
  readonly period: 1 | 2 | 3 | 4
}

export interface FootballPhase {
  readonly at: number
  readonly status: number
  /** When the present half began, or the last one during a break. */
  readonly halfStart?: number
  /** The minutes of added time, once they are shown. */
  readonly addedTime?: number
}

export interface FootballTimeline {
  readonly outcome: FootballOutcome
  /** Phases and events are in the order of their time. */
  readonly phases: FootballPhase[]
  readonly events: FootballEvent[]
}

/** Whether the event is a goal for its side. An own goal counts for the side that it helps. */
export const isGoal = ({ kind }: Pick<FootballEvent, 'kind'>): boolean =>
  kind === 'goal' || kind === 'penalty' || kind === 'ownGoal'

/** When the match began. There is no such time if it is never played. */
export const kickOffOf = ({ phases }: FootballTimeline): number | undefined =>
  phases.find(({ status }) => status === FootballStatus.firstHalf)?.at

export const footballStrength = (teamId: number): number => chance(7, teamId) * 2 - 1

/** The number of goals that each side can expect. */
export function expectedGoals({ homeId, awayId }: Fixture): Pair {
  const difference = footballStrength(homeId) - footballStrength(awayId)
  return [1.45 * Math.exp(0.4 * difference), 1.15 * Math.exp(-0.4 * difference)]
}

/** Shoot-outs that end with the kick that decides them. */
export const shootOuts = [
  ['GGGGG', 'GGGGM'],
  ['GMGGG', 'GGMGM'],
  ['GMGGM', 'GGGG'],
  ['GGMGM', 'GMGGG'],
] as const

const fates = [
  [0.006, FootballStatus.postponed],
  [0.008, FootballStatus.cancelled],
  [0.009, FootballStatus.pending],
  [0.01, FootballStatus.interrupted],
  [0.011, FootballStatus.cut],
] as const

export const goalsIn = (kicks: string): number => kicks.replaceAll('M', '').length

export function playFootball(fixture: Fixture, firstLeg?: FootballOutcome): FootballOutcome {
  const { id, competition, isDecider } = fixture
  const expected = expectedGoals(fixture)
  const goals = (share: number, part: number): Pair => [
    count(expected[0] * share, 1, id, part),
    count(expected[1] * share, 2, id, part),
  ]
  const half = goals(0.45, 1)
  const second = goals(0.55, 2)
  const full: Pair = [half[0] + second[0], half[1] + second[1]]
  const at = chance(3, id)
  const fate = (!competition.isCup && fates.find(([limit]) => at < limit)?.[1]) || FootballStatus.ended
  const isEven = full[0] + (firstLeg?.full[1] ?? 0) === full[1] + (firstLeg?.full[0] ?? 0)
  if (!isDecider || !isEven) return { fate, half, full }
  const overtime = goals(0.3, 3)
  const kicks = overtime[0] === overtime[1] ? pick(shootOuts, 4, id) : undefined
  return { fate, half, full, overtime, kicks }
}

export interface FootballState {
  readonly status: number
  readonly halfStart?: number
  readonly addedTime?: number
  readonly goals: Pair
  readonly halfGoals: Pair
  /** The score after ninety minutes, once extra time has begun. */
  readonly fullGoals: Pair
  readonly lastGoalAt?: number
  readonly shootOut: Pair
  readonly reds: Pair
  readonly yellows: Pair
  readonly corners: Pair
  readonly decision?: Names
}

const decisions: readonly Names[] = [
  ['进球有效', '進球有效', 'Goal stands'],
  ['进球无效', '進球無效', 'Goal disallowed'],
  ['点球判罚', '點球判罰', 'Penalty awarded'],
  ['取消点球', '取消點球', 'Penalty overturned'],
]
/** How long a decision of the video referee is shown beside the match. */
export const decisionShown = 3 * minute

export const decisionOf = ({ at }: FootballEvent): Names => pick(decisions, 1, at)

export function footballStateAt({ phases, events }: FootballTimeline, now: number): FootballState {
  let phase: FootballPhase = { at: 0, status: FootballStatus.notStarted }
  for (const next of phases) if (next.at <= now) phase = next
  const state = {
    status: phase.status,
    halfStart: phase.halfStart,
    addedTime: phase.addedTime,
    goals: [0, 0] as Pair,
    halfGoals: [0, 0] as Pair,
    fullGoals: [0, 0] as Pair,
    lastGoalAt: undefined as number | undefined,
    shootOut: [0, 0] as Pair,
    reds: [0, 0] as Pair,
    yellows: [0, 0] as Pair,
    corners: [0, 0] as Pair,
    decision: undefined as Names | undefined,
  }
  for (const event of events) {
    if (event.at > now) break
    const side = event.isHome ? 0 : 1
    if (event.kind === 'corner') state.corners[side]++
    else if (event.kind === 'yellow') state.yellows[side]++
    else if (event.kind === 'red' || event.kind === 'secondYellow') state.reds[side]++
    else if (event.kind === 'decision') {
      if (event.at + decisionShown > now) state.decision = decisionOf(event)
    } else if (isGoal(event)) {
      if (event.period === 4) state.shootOut[side]++
      else {
        state.goals[side]++
        state.lastGoalAt = event.at
      }
      if (event.period === 1) state.halfGoals[side]++
      if (event.period <= 2) state.fullGoals[side]++
    }
  }
  return state
}

/** The minute of an event and its minute of added time: 45 and 2 for the second added minute of the first half. */
export function minuteOf(
  { phases }: FootballTimeline,
  { at, period }: Pick<FootballEvent, 'at' | 'period'>,
): [minute: number, added: number] {
  const status = [
    FootballStatus.firstHalf,
    FootballStatus.secondHalf,
    FootballStatus.overtime,
    FootballStatus.penalties,
  ][period - 1]
  const first = phases.findIndex((phase) => phase.status === status)
  const start = phases[first]?.at ?? at
  // A card during the break belongs to the half before it.
  const end = phases.find((phase, index) => index > first && phase.status !== status)?.at ?? at
  const before = [0, 45, 90, 120][period - 1]!
  const length = [45, 45, 30, 0][period - 1]!
  const passed = Math.floor((Math.min(at, end) - start) / minute) + 1
  return passed > length ? [before + length, period < 3 ? passed - length : 0] : [before + passed, 0]
}

export const minuteText = ([passed, added]: [minute: number, added: number]): string =>
  added > 0 ? `${passed}+${added}` : String(passed)
