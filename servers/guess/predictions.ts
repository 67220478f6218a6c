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

/** Predictions begin this many days before they are first asked for. */
const remembered = 90
/** Nobody predicts a match earlier than this before it begins. */
const longestLead = day

const monthDays = 30
/** A person needs this many predictions in a month for a place in its ranking. */
const leastRanked = 10

/** The number of a prediction holds its day, its person, and its place among the person's predictions of that day. */
const perPerson = 16
const perDay = perPerson * 64
const firstDate = Math.floor(Date.parse('2020-01-01T00:00Z') / day)
/** The numbers of predictions that users make begin here, behind all others. */
const firstPlacedId = 1_000_000_000

/**
 * This user has an account and decides alone what to predict from now on. Before that they have about sixty
 * predictions, on two of every three days.
 */
const ownerId = 1001

/** All predictions: those that follow from the season, and those that users make. */
export class Predictions {
  private readonly clock: Clock
  private readonly season: Season
  private readonly byDay = new Map<number, readonly Prediction[]>()
  private readonly placed: Prediction[] = []
  private readonly outcomes = new Map<Prediction, { version: string; outcome: Outcome }>()
  private readonly resets = new Map<number, number>()
  /** The best people of the month before each day. The key is the day's and the sport's number. */
  private readonly first = new Map<string, ReadonlySet<number>>()
  /** The predictions that users opened without paying coins. Those that they paid for stand in their purses. */
  readonly freeViews: { readonly userId: number; readonly prediction: Prediction; readonly at: number }[] = []
  private firstLook: number | undefined

  constructor(clock: Clock, season: Season) {
    this.clock = clock
    this.season = season
  }

  /** The matches that users can predict in the game. */
  matches(code: SportCode): Fixture[] {
    return this.sportOf(code)
      .live(this.clock.now)
      .filter((match) => match.competition.isHot && hasTeams(match))
  }

  /** All predictions, the latest match first. */
  get all(): Prediction[] {
    return this.since(this.start - remembered)
  }

  /** How many days ago the match of a prediction was played. It is 0 for today and -1 for tomorrow. */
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

  /**
   * A prediction that the first user could buy at this time, for the history of their purse. Rankings don't matter
   * here, as they would take too long.
   */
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

  /** Clears a user's record: predictions on matches that are over by now no longer count. */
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

  /**
   * Whether the person was among the month's first ten on the day of the match. The day is fixed, so that no price
   * changes while a user looks at it.
   */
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
    // Matches of the day before may still be running.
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

  /** The number of the present match day. */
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

  /**
   * The matches of a day that can be predicted, the big ones first. Knock-outs are left out, since their teams may
   * still change.
   */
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

  /** A person's predictions for the matches of a day. On some matches they predict both the handicap and the total. */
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

  /**
   * The day on which predictions were first asked for. The servers' start would be too early: tests set the clock after
   * it.
   */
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
