import { type Person, predictors } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import type { Clock } from '../clock.ts'
import { type Season, subjectOf } from '../posts/match_articles.ts'
import { day, type Fixture, hasTeams, minute } from '../season/calendar.ts'
import { between, chance } from '../season/random.ts'
import {
  isLost,
  isWon,
  Kind,
  leastOdds,
  Outcome,
  offerOn,
  outcomeOf,
  type Prediction,
  priceFor,
} from './prediction.ts'

/** From so many days before the first look on. */
const remembered = 90
/** Nobody predicts earlier before a match. */
const longestLead = day

const monthDays = 30
/** Whoever has predicted less in a month has no place in it. */
const leastRanked = 10

/** The number of a prediction holds its day, whose it is, and which of his it is on that day. */
const perPerson = 16
const perDay = perPerson * 64
const firstDate = Math.floor(Date.parse('2020-01-01T00:00Z') / day)
/** Those that users have made themselves come behind all others. */
const firstPlacedId = 1_000_000_000

/** He has an account, and what he predicts from now on is up to him: one for two of three days until then, sixty in all. */
const ownerId = 1001

/** All that people predict: what follows from the season, and what users predict themselves. */
export class Predictions {
  private readonly clock: Clock
  private readonly season: Season
  private readonly byDay = new Map<number, readonly Prediction[]>()
  private readonly placed: Prediction[] = []
  private readonly outcomes = new Map<Prediction, { version: string; outcome: Outcome }>()
  private readonly resets = new Map<number, number>()
  /** By the day's and the sport's number. */
  private readonly first = new Map<string, ReadonlySet<number>>()
  /** Those that cost no coins; the others stand in the purses. */
  readonly freeViews: { readonly userId: number; readonly prediction: Prediction; readonly at: number }[] = []
  private firstLook: number | undefined

  constructor(clock: Clock, season: Season) {
    this.clock = clock
    this.season = season
  }

  /** The matches that the game offers. */
  matches(code: SportCode): Fixture[] {
    return this.sportOf(code)
      .live(this.clock.now)
      .filter((match) => match.competition.isHot && hasTeams(match))
  }

  /** The latest match first. */
  get all(): Prediction[] {
    return this.since(this.start - remembered)
  }

  /** How many days ago its match was played: 0 today, and -1 for a match of tomorrow. */
  daysSince({ subject: { code, match } }: Prediction): number {
    const { calendar } = this.sportOf(code)
    return calendar.dayOf(this.clock.now) - calendar.dayOf(match.startsAt)
  }

  on(code: SportCode, match: Fixture): Prediction[] {
    const date = this.sportOf(code).calendar.dayOf(match.startsAt)
    return this.ofDay(date).filter(
      ({ subject, at }) => subject.code === code && subject.match.id === match.id && at <= this.clock.now,
    )
  }

  find(id: number): Prediction | undefined {
    const date = Math.floor(id / perDay) + firstDate
    const all = id >= firstPlacedId ? this.placed : date <= this.today + 1 ? this.generated(date) : []
    const found = all.find((prediction) => prediction.id === id)
    return found && found.at <= this.clock.now ? found : undefined
  }

  place(prediction: Omit<Prediction, 'id' | 'at'>): Prediction {
    const placed = { ...prediction, id: firstPlacedId + this.placed.length, at: this.clock.now }
    this.placed.push(placed)
    return placed
  }

  /** What the first user could look at before its match, at a moment. His purse asks for it: rankings would take too long. */
  soldAt(time: number, luck: number): Prediction {
    const date = this.season.football.calendar.dayOf(time)
    const soldOn = (matchDate: number) =>
      this.ofDay(matchDate).filter(
        ({ at, userId, subject }) => userId !== ownerId && at <= time && subject.match.startsAt > time,
      )
    const today = soldOn(date)
    const sold = today.length > 0 ? today : soldOn(date + 1)
    return sold[luck % sold.length]!
  }

  /** What his matches have decided so far counts no more. */
  reset(userId: number): void {
    this.resets.set(userId, this.clock.now)
  }

  outcomeOf(prediction: Prediction): Outcome {
    const { code, match } = prediction.subject
    const version = this.sportOf(code).version(match)
    const known = this.outcomes.get(prediction)
    if (known?.version === version && match.startsAt < this.clock.now) return known.outcome
    const outcome = outcomeOf(this.season, prediction, this.clock.now)
    if (outcome !== Outcome.open) this.outcomes.set(prediction, { version, outcome })
    return outcome
  }

  /** Whether he was one of the first ten of the month on that day: so no price changes while somebody looks at it. */
  isAmongFirst({ userId, subject: { code, match } }: Prediction): boolean {
    const date = this.sportOf(code).calendar.dayOf(match.startsAt)
    const key = `${date} ${code}`
    let first = this.first.get(key)
    if (!first) {
      first = new Set(this.bestBefore(date, code))
      this.first.set(key, first)
    }
    return first.has(userId)
  }

  private bestBefore(date: number, code: SportCode): number[] {
    const sums = new Map<number, { won: number; lost: number }>()
    // What was played the day before may still run.
    for (let back = 2; back < 2 + monthDays; back++) {
      for (const prediction of this.ofDay(date - back)) {
        if (prediction.subject.code !== code) continue
        const outcome = this.outcomeOf(prediction)
        const { won, lost } = sums.get(prediction.userId) ?? { won: 0, lost: 0 }
        sums.set(prediction.userId, {
          won: won + Number(isWon(outcome)),
          lost: lost + Number(isLost(outcome)),
        })
      }
    }
    return [...sums]
      .filter(([, { won, lost }]) => won + lost >= leastRanked)
      .map(([userId, { won, lost }]) => ({ userId, rate: won / (won + lost) }))
      .sort((a, b) => b.rate - a.rate)
      .slice(0, 10)
      .map(({ userId }) => userId)
  }

  /** The day whose matches are played, by its number. */
  private get today(): number {
    return this.season.football.calendar.dayOf(this.clock.now)
  }

  private since(date: number): Prediction[] {
    const { now } = this.clock
    const found: Prediction[] = []
    for (let next = this.today + longestLead / day; next >= date; next--)
      for (const prediction of this.ofDay(next))
        if (prediction.at <= now && !this.isForgotten(prediction)) found.push(prediction)
    return found
  }

  private isForgotten({ userId, subject: { code, match } }: Prediction): boolean {
    const reset = this.resets.get(userId)
    return reset !== undefined && this.sportOf(code).hadEnded(match, reset)
  }

  private ofDay(date: number): readonly Prediction[] {
    const own = this.placed.filter(
      ({ subject: { code, match } }) => this.sportOf(code).calendar.dayOf(match.startsAt) === date,
    )
    return own.length > 0 ? latestFirst([...own, ...this.generated(date)]) : this.generated(date)
  }

  private generated(date: number): readonly Prediction[] {
    const known = this.byDay.get(date)
    if (known) return known
    const offered = { 1: this.offered(1, date), 2: this.offered(2, date) }
    const found = latestFirst(
      predictors.flatMap((person, place) => this.predict(person, place, date, offered)),
    )
    this.byDay.set(date, found)
    return found
  }

  /** The big matches first. Who plays in a knock-out may change. */
  private offered(code: SportCode, date: number): readonly Fixture[] {
    const sport = this.sportOf(code)
    const { calendar } = sport
    const start = calendar.startOf(date)
    const leagues = calendar.competitions.filter(({ isHot }) => isHot)
    return calendar
      .between(start, start + day, leagues)
      .filter(({ drawnAt }) => drawnAt === undefined)
      .sort((a, b) => Number(sport.isBig(b)) - Number(sport.isBig(a)))
  }

  /** What one of the cast predicts for the matches of a day, some of them in both ways. */
  private predict(
    { userId }: Person,
    place: number,
    date: number,
    offered: Readonly<Record<SportCode, readonly Fixture[]>>,
  ): Prediction[] {
    if (userId === ownerId && (date >= this.start || date % 3 === 0)) return []
    const count = userId === ownerId ? 1 : between(0, between(4, 10, 171, userId), 172, userId, date)
    const found: Prediction[] = []
    for (let index = 0; index < count; index++) {
      const id = (date - firstDate) * perDay + place * perPerson + index
      const last = found.at(-1)
      const isSecond = last !== undefined && chance(173, id) < 0.2
      const code = chance(174, id) < 0.65 ? 1 : 2
      const matches = offered[code]
      const match = matches[Math.floor(chance(175, id) ** 2 * matches.length)]
      const subject = isSecond ? last.subject : match && subjectOf(code, match)
      if (!subject) continue
      const kind = isSecond
        ? ((3 - last.kind) as Kind)
        : (between(Kind.handicap, Kind.total, 176, id) as Kind)
      if (found.some((it) => it.subject.match.id === subject.match.id && it.kind === kind)) continue
      const at = subject.match.startsAt - between(10, longestLead / minute, 177, id) * minute
      const market = offerOn(subject.code, subject.match, at)[kind]
      const wanted = between(0, 1, 178, id) as 0 | 1
      const side = priceFor(market, wanted) < leastOdds ? ((1 - wanted) as 0 | 1) : wanted
      found.push({ id, userId, subject, kind, market, side, at })
    }
    return found
  }

  /** When somebody looked first: tests set the clock before. */
  private get start(): number {
    this.firstLook ??= this.today
    return this.firstLook
  }

  private sportOf(code: SportCode): Season['football'] | Season['basketball'] {
    return code === 2 ? this.season.basketball : this.season.football
  }
}

const latestFirst = (predictions: readonly Prediction[]): Prediction[] =>
  [...predictions].sort((a, b) => b.subject.match.startsAt - a.subject.match.startsAt || b.id - a.id)
