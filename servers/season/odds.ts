import type { Basketball } from './basketball.ts'
import { BasketballStatus, expectedPoints, hasHalves } from './basketball_match.ts'
import { day, type Fixture, hasTeams, minute, type Pair, pairOf } from './calendar.ts'
import type { Football } from './football.ts'
import { expectedGoals, FootballStatus } from './football_match.ts'
import { type Names, words } from './names.ts'
import { chance } from './random.ts'

export interface Bookmaker {
  readonly id: number
  readonly names: Names
}

/** The app shows number 3 first. The first five have the names that the app uses in its own texts. */
export const bookmakers: readonly Bookmaker[] =
  words(`Crow* Crow*, 澳* 澳*, 易胜 易勝 易胜, 36* 36*, 韦D 韋D 韦D, 云帆 雲帆 Cloudsail, 北岸 Northbank, 赤松 Redpine,
  海石 Seastone, 长河 長河 Longriver, 银杏 銀杏 Ginkgo, 磐石 Bedrock, 晨星 Daystar`).map((names, index) => ({
    id: [3, 1, 2, 8, 31, 4, 12, 14, 17, 22, 24, 35, 42][index]!,
    names,
  }))

/**
 * The prices of a bet. `line` is the number of goals or points that the home side gives: 0.5 when it has to win, -0.5
 * when a draw is enough.
 */
export interface Market {
  readonly line?: number
  /** The price for the home side, or for "over". */
  readonly home: number
  readonly draw?: number
  /** The price for the away side, or for "under". */
  readonly away: number
}

export interface Odds {
  readonly handicap: Market
  readonly total: Market
  readonly result: Market
  readonly isClosed: boolean
}

export interface Lines {
  /** The goals or points that the home side gives its opponent. */
  readonly handicap: number
  readonly total: number
}

export const linesOf = ({ handicap, total }: Pick<Odds, 'handicap' | 'total'>): Lines => ({
  handicap: handicap.line!,
  total: total.line!,
})

/** Rounds to a multiple of `step`. The result is never -0. */
const rounded = (value: number, step: number) => Math.round(value / step) * step || 0
const price = (value: number) => Math.min(Math.max(Math.round(value * 100) / 100, 0.5), 60)

/** The length of a step of time. Some bookmakers change their prices at the start of each step. */
export const stepLength = (isRunning: boolean): number => (isRunning ? 40_000 : 30 * minute)

const stepAt = ({ id, startsAt }: Fixture, at: number, isRunning: boolean) =>
  Math.floor(((isRunning ? at : Math.min(at, startsAt)) + id * 7919) / stepLength(isRunning))

const startOfStep = ({ id }: Fixture, step: number, isRunning: boolean) =>
  step * stepLength(isRunning) - id * 7919

export const stepStart = (fixture: Fixture, at: number, isRunning: boolean): number =>
  startOfStep(fixture, stepAt(fixture, at, isRunning), isRunning)

/** The step in which a bookmaker last changed the prices. Each bookmaker has a rhythm of their own. */
function lastMove(fixture: Fixture, bookmakerId: number, at: number, isRunning: boolean): number {
  let step = stepAt(fixture, at, isRunning)
  while (chance(fixture.id, bookmakerId, step, 1) > 0.4) step--
  return step
}

const mood = (fixture: Fixture, bookmakerId: number, at: number, isRunning: boolean): number =>
  chance(fixture.id, bookmakerId, lastMove(fixture, bookmakerId, at, isRunning)) * 2 - 1

const pricedSince = (fixture: Fixture, bookmakerId: number, at: number): number =>
  startOfStep(fixture, lastMove(fixture, bookmakerId, at, true), true)

function twoWay(expected: number, step: number, weight: number): Market {
  const line = rounded(expected, step)
  const home = price(0.94 + (line - expected) * weight)
  return { line, home, away: price(1.88 - home) }
}

/** The chances of a home win, a draw and an away win, when the home side already leads by `lead` goals. */
export function goalChances([home, away]: Pair, lead = 0): [home: number, draw: number, away: number] {
  const chances: [number, number, number] = [0, 0, 0]
  let homeChance = Math.exp(-home)
  for (let scored = 0; scored < 9; scored++, homeChance *= home / scored) {
    let awayChance = Math.exp(-away)
    for (let conceded = 0; conceded < 9; conceded++, awayChance *= away / conceded) {
      const difference = lead + scored - conceded
      chances[difference > 0 ? 0 : difference === 0 ? 1 : 2] += homeChance * awayChance
    }
  }
  return chances
}

const fair = (probability: number) => Math.max(price(0.93 / Math.max(probability, 0.015)), 1.01)

/** Whether the match has odds in the lists. Some matches have none there. */
export const hasListedOdds = (fixture: Fixture): boolean => hasTeams(fixture) && chance(18, fixture.id) > 0.1

/** The bookmaker whose lines at the start of a match stand beside it in the lists. */
const listedId = bookmakers[0]!.id

export const footballLines = (fixture: Fixture): Lines =>
  linesOf(footballOddsBefore(fixture, listedId, fixture.startsAt))

export const basketballLines = (fixture: Fixture): Lines =>
  linesOf(basketballOddsBefore(fixture, listedId, fixture.startsAt))

/** The first odds on a match come out this long before it. */
export const opensBefore = 3 * day

/** After a goal, bookmakers need this long before they take bets again. */
export const reopenedAfter = minute

/** How many minutes of the match a market stays open. */
const lengths = { full: 95, half: 47 } as const

/** The share of a match's goals that fall in the first half. */
export const halfShare = 0.45

/** The odds at a moment before the match. After its start they are those of the start. */
export function footballOddsBefore(
  fixture: Fixture,
  bookmakerId: number,
  at: number,
  part: keyof typeof lengths = 'full',
): Omit<Odds, 'isClosed'> {
  const drift = 1 + 0.05 * mood(fixture, bookmakerId, at, false)
  return footballMarkets(fixture, drift, part === 'half' ? halfShare : 1)
}

/** The odds for a score. `left` is the share of the match that is still to be played. */
function footballMarkets(fixture: Fixture, drift: number, left: number, goals: Pair = [0, 0]) {
  const expected = expectedGoals(fixture)
  const still: Pair = [expected[0] * left * drift, (expected[1] * left) / drift]
  const [home, draw, away] = goalChances(still, goals[0] - goals[1])
  return {
    handicap: twoWay(still[0] - still[1], 0.25, 0.8),
    total: twoWay(goals[0] + goals[1] + still[0] + still[1], 0.25, 0.8),
    result: { home: fair(home), draw: fair(draw), away: fair(away) },
  }
}

export function footballOdds(
  football: Football,
  fixture: Fixture,
  bookmakerId: number,
  at: number,
  part: keyof typeof lengths = 'full',
): Odds {
  const { status, lastGoalAt, ...state } = football.state(fixture, at)
  const { isRunning, moment, passed, played } = priced(football, fixture, bookmakerId, at)
  const goals: Pair = !isRunning ? [0, 0] : part === 'half' ? state.halfGoals : state.goals
  const left = Math.max(1 - passed / lengths[part], 0.02) * (part === 'half' ? halfShare : 1)
  const drift = 1 + 0.05 * mood(fixture, bookmakerId, moment, isRunning)
  const isOpen = played <= lengths[part] - 7 && !(lastGoalAt && at - lastGoalAt < reopenedAfter)
  return {
    ...footballMarkets(fixture, drift, left, goals),
    isClosed: status !== FootballStatus.notStarted && !(isRunning && isOpen),
  }
}

/** The moment that the prices at `at` were made for. A match that is over keeps the prices of its start. */
function priced(football: Football, fixture: Fixture, bookmakerId: number, at: number) {
  const { status, halfStart = at } = football.state(fixture, at)
  if (status <= FootballStatus.notStarted) {
    const moment = Math.min(at, football.timeline(fixture).phases[0]!.at)
    return { isRunning: false, moment, passed: 0, played: 0 }
  }
  const minutesAt = (time: number) => {
    if (status === FootballStatus.half) return 45
    return (status === FootballStatus.firstHalf ? 0 : 45) + Math.max(time - halfStart, 0) / minute
  }
  const moment = Math.max(pricedSince(fixture, bookmakerId, at), halfStart)
  return {
    isRunning: true,
    moment,
    /** How many minutes had been played at that moment, and how many at `at`. */
    passed: minutesAt(moment),
    played: minutesAt(stepStart(fixture, at, true)),
  }
}

/** The odds on the difference and on the number of corners. */
export function cornerOdds(
  football: Football,
  fixture: Fixture,
  bookmakerId: number,
  at: number,
): Pick<Odds, 'handicap' | 'total' | 'isClosed'> {
  const { status, corners } = football.state(fixture, at)
  const { isRunning, moment, passed, played } = priced(football, fixture, bookmakerId, at)
  const [home, away] = isRunning ? corners : [0, 0]
  const left = Math.max(1 - passed / lengths.full, 0.02)
  const drift = 0.3 * mood(fixture, bookmakerId + 1000, moment, isRunning)
  // The side that attacks more can expect more corners.
  const [homeGoals, awayGoals] = expectedGoals(fixture)
  return {
    handicap: twoWay(home - away + (homeGoals - awayGoals) * 1.5 * left + drift, 0.5, 0.4),
    total: twoWay(home + away + 10.4 * left + drift, 0.5, 0.4),
    isClosed: status !== FootballStatus.notStarted && (!isRunning || played > lengths.full - 7),
  }
}

/** The number of goals that the lottery expects of each side. */
export function lotteryGoals(fixture: Fixture, at: number): Pair {
  const drift = 1 + 0.04 * mood(fixture, 0, at, false)
  const [home, away] = expectedGoals(fixture)
  return [home * drift, away / drift]
}

/**
 * The lottery's odds, without and with a handicap. `line` is the number of goals given to the home side; -1 takes one
 * from it.
 */
export function lotteryOdds(fixture: Fixture, at: number): { result: Market; handicap: Market } {
  const [home, away] = expectedGoals(fixture)
  const expected = lotteryGoals(fixture, at)
  const market = (line: number): Market => {
    const [win, draw, loss] = goalChances(expected, line)
    return { line, home: fair(win), draw: fair(draw), away: fair(loss) }
  }
  return { result: market(0), handicap: market(home >= away ? -1 : 1) }
}

/** The nearest half below or above. A line is never a whole number of points, so that every bet has a winner. */
const half = (value: number) => Math.floor(value) + 0.5

/**
 * The odds at a moment before the match. After the start, these are the odds at the start. With a `share` such as 0.25
 * they are for a part of the match, in this case a quarter.
 */
export function basketballOddsBefore(
  fixture: Fixture,
  bookmakerId: number,
  at: number,
  share = 1,
): Omit<Odds, 'isClosed'> {
  const expected = expectedPoints(fixture)
  return basketballMarkets(
    pairOf((side) => expected[side] * share),
    1.5 * mood(fixture, bookmakerId, at, false),
    1,
  )
}

/** The odds for an expected final score. `left` is the share of the match that is still to be played. */
function basketballMarkets([home, away]: Pair, drift: number, left: number) {
  const lead = home - away + drift
  const homeChance = 1 / (1 + Math.exp(-lead / (7 * Math.sqrt(left))))
  const market = (value: number): Market => {
    const over = price(0.92 + (half(value) - value) * 0.08)
    return { line: half(value), home: over, away: price(1.84 - over) }
  }
  return {
    handicap: market(lead),
    total: market(home + away + drift),
    result: { home: fair(homeChance), away: fair(1 - homeChance) },
  }
}

/** The whole match, its first half or one of its quarters. In a match with halves, 3 is the second half. */
export type BasketballPart = 'full' | 'half' | 1 | 2 | 3 | 4

export function basketballOdds(
  basketball: Basketball,
  fixture: Fixture,
  bookmakerId: number,
  at: number,
  part: BasketballPart = 'full',
): Odds {
  const { phases } = basketball.timeline(fixture)
  const { status } = basketball.state(fixture, at)
  const isRunning = status > BasketballStatus.notStarted
  const kickOff = phases[0]!.at
  const moment = isRunning ? Math.max(pricedSince(fixture, bookmakerId, at), kickOff) : Math.min(at, kickOff)

  const periods = part === 'full' ? [1, 2, 3, 4] : part === 'half' ? [1, 2] : [part]
  const share = part === 'full' ? 1 : part === 'half' || hasHalves(fixture) ? 0.5 : 0.25
  const begin = phases.find((phase) => phase.status === periods[0])?.at ?? kickOff
  const left = isRunning ? Math.min(Math.max(1 - (moment - begin) / (130 * minute * share), 0.02), 1) : 1

  const { quarters, score: whole } = basketball.state(fixture, moment)
  const score = pairOf((side) => {
    if (!isRunning) return 0
    return part === 'full'
      ? whole[side]
      : periods.reduce((sum, period) => sum + (quarters[period - 1]?.[side] ?? 0), 0)
  })
  const drift = 1.5 * mood(fixture, bookmakerId, moment, isRunning)
  const expected = expectedPoints(fixture)
  const final = pairOf((side) => score[side] + expected[side] * share * left)
  // The status of the break is a larger number than those of all periods.
  const reached = status === BasketballStatus.half ? 2.5 : status
  return {
    ...basketballMarkets(final, drift, left),
    isClosed: status < BasketballStatus.notStarted || (part !== 'full' && reached > periods.at(-1)!),
  }
}
