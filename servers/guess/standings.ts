import type { SportCode } from '../chat/chat_rooms.ts'
import { isLost, isWon, Outcome, type Prediction, priceFor } from './prediction.ts'
import type { Predictions } from './predictions.ts'

const recentCount = 10

/** How many days before today a ranking counts, and how many decided matches a person needs for a place in it. */
export const periods = {
  week: { days: 7, least: 5 },
  month: { days: 30, least: 10 },
  season: { days: 90, least: 20 },
} as const
export type Period = keyof typeof periods

interface Decided {
  readonly prediction: Prediction
  readonly outcome: Outcome
}

/** What a person's predictions add up to. */
export class Tally {
  /** The decided predictions, the latest match first. */
  readonly decided: readonly Decided[]
  readonly won: number
  readonly lost: number

  constructor(decided: readonly Decided[]) {
    this.decided = decided
    this.won = decided.filter(({ outcome }) => isWon(outcome)).length
    this.lost = decided.filter(({ outcome }) => isLost(outcome)).length
  }

  /** The share of wins. Predictions that were neither won nor lost don't count. */
  get winRate(): number {
    return this.won / (this.won + this.lost || 1)
  }

  /** The number of wins since the last loss. */
  get run(): number {
    const since = this.decided.findIndex(({ outcome }) => isLost(outcome))
    return this.decided.slice(0, since < 0 ? undefined : since).filter(({ outcome }) => isWon(outcome)).length
  }

  get longestRun(): number {
    let [run, longest] = [0, 0]
    for (const { outcome } of this.decided) {
      if (outcome !== Outcome.even) run = isWon(outcome) ? run + 1 : 0
      longest = Math.max(longest, run)
    }
    return longest
  }

  get lastTen(): readonly Decided[] {
    return this.decided.slice(0, recentCount)
  }

  /** The record in the last ten predictions, such as "近10中8". It is empty for a person without a decided prediction. */
  get recentText(): string {
    const { length } = this.lastTen
    return length > 0 ? `近${length}中${this.lastTen.filter(({ outcome }) => isWon(outcome)).length}` : ''
  }

  /** The record in the last ten predictions, with a letter for each of them. */
  get recentLetters(): string {
    const letterOf = (outcome: Outcome) => (isWon(outcome) ? 'W' : isLost(outcome) ? 'L' : 'D')
    return this.lastTen.map(({ outcome }) => letterOf(outcome)).join('')
  }

  /** The profit of somebody who put the same stake on each prediction. */
  get profit(): number {
    const gains = this.decided.map(({ prediction: { market, side }, outcome }) => {
      const share = outcome === Outcome.halfWon || outcome === Outcome.halfLost ? 0.5 : 1
      return isWon(outcome) ? priceFor(market, side) * share : isLost(outcome) ? -share : 0
    })
    return gains.reduce((sum, gain) => sum + gain, 0)
  }
}

export interface Ranked {
  readonly userId: number
  readonly tally: Tally
}

const nothing = new Tally([])

/** The records and rankings of all people, in one sport or in both. Each reply makes its own. */
export class Standings {
  private readonly predictions: Predictions
  private readonly decided: readonly Decided[]
  private readonly today = new Map<number, number>()
  private readonly tallies = new Map<number, ReadonlyMap<number, Tally>>()

  constructor(predictions: Predictions, code?: SportCode) {
    this.predictions = predictions
    const all = predictions.all.filter(({ subject }) => !code || subject.code === code)
    this.decided = all
      .map((prediction) => ({ prediction, outcome: predictions.outcomeOf(prediction) }))
      .filter(({ outcome }) => outcome !== Outcome.open)
    for (const prediction of all) {
      const { userId } = prediction
      if (predictions.daysSince(prediction) === 0) this.today.set(userId, (this.today.get(userId) ?? 0) + 1)
    }
  }

  /** How many of today's matches a person has predicted. */
  todayOf(userId: number): number {
    return this.today.get(userId) ?? 0
  }

  of(userId: number, period?: Period): Tally {
    return this.over(period && periods[period].days).get(userId) ?? nothing
  }

  /** The people of a ranking, the best first. */
  ranking(period: Period, by: (tally: Tally) => number = ({ winRate }) => winRate): Ranked[] {
    const { days, least } = periods[period]
    return this.ranked(by, this.over(days)).filter(({ tally }) => tally.won + tally.lost >= least)
  }

  get runs(): Ranked[] {
    return this.ranked(({ run }) => run, this.over()).filter(({ tally }) => tally.run > 0)
  }

  private ranked(by: (tally: Tally) => number, tallies: ReadonlyMap<number, Tally>): Ranked[] {
    return [...tallies]
      .map(([userId, tally]) => ({ userId, tally, value: by(tally) }))
      .sort((a, b) => b.value - a.value || b.tally.won - a.tally.won || a.userId - b.userId)
  }

  private over(days = Number.POSITIVE_INFINITY): ReadonlyMap<number, Tally> {
    const known = this.tallies.get(days)
    if (known) return known
    const byUser = new Map<number, Decided[]>()
    for (const decided of this.decided) {
      if (this.predictions.daysSince(decided.prediction) > days) continue
      const { userId } = decided.prediction
      const own = byUser.get(userId)
      if (own) own.push(decided)
      else byUser.set(userId, [decided])
    }
    const tallies = new Map([...byUser].map(([userId, own]) => [userId, new Tally(own)]))
    this.tallies.set(days, tallies)
    return tallies
  }
}

/** A person's place in a ranking as text. A person without a place has "-". */
export const placeIn = (ranking: readonly Ranked[], userId: number): string => {
  const index = ranking.findIndex((ranked) => ranked.userId === userId)
  return index < 0 ? '-' : String(index + 1)
}
