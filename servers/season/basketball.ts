import { basketballCompetitions } from './basketball_competitions.ts'
import {
  type BasketballOutcome,
  type BasketballState,
  BasketballStatus,
  type BasketballTimeline,
  basketballStateAt,
  createBasketballTimeline,
  playBasketball,
  total,
} from './basketball_match.ts'
import { type Fixture, hour, type Pair, pairOf, type Result } from './calendar.ts'
import { playerIdOf } from './competition.ts'
import { Lottery } from './lottery.ts'
import { moved, Sport } from './sport.ts'

export class Basketball extends Sport<BasketballOutcome, BasketballTimeline> {
  readonly lottery = new Lottery(this.calendar, 301)

  constructor() {
    super(basketballCompetitions, 13 * hour)
  }

  state(fixture: Fixture, now: number): BasketballState {
    return basketballStateAt(this.timeline(fixture), now)
  }

  /** A running clock changes all the time. */
  override hasChanged(fixture: Fixture, before: number, now: number): boolean {
    return super.hasChanged(fixture, before, now) || this.state(fixture, now).clock !== undefined
  }

  /** Begins a match now, whenever it was planned. */
  start(fixture: Fixture, now: number, startsAt = now): void {
    const outcome = { ...this.outcomeOf(fixture), fate: BasketballStatus.ended }
    const { phases, events } = createBasketballTimeline(fixture, outcome)
    const delay = startsAt - phases[0]!.at
    this.replace(fixture, now, { outcome, phases: moved(phases, delay), events: moved(events, delay) })
  }

  /** Ends a running match, or breaks it off with another status. */
  end(fixture: Fixture, now: number, status: number = BasketballStatus.ended): void {
    const { outcome, phases, events } = this.timeline(fixture)
    this.replace(fixture, now, {
      outcome: { ...outcome, fate: status },
      phases: [...phases.filter(({ at }) => at <= now), { at: now, status }],
      events: events.filter(({ at }) => at <= now),
    })
  }

  /** Gives a side points in a running period. */
  score(fixture: Fixture, now: number, points: number, isHome: boolean): void {
    const { events, ...timeline } = this.timeline(fixture)
    const { status, clock } = this.state(fixture, now)
    if (!clock) throw new Error(`Nobody can score in status ${status}`)
    const playerId = playerIdOf(isHome ? fixture.homeId : fixture.awayId, 0)
    const play = { at: now, isHome, points, period: status, playerId }
    this.replace(fixture, now, { ...timeline, events: [...events, play].sort((a, b) => a.at - b.at) })
  }

  protected play(fixture: Fixture): BasketballOutcome {
    return playBasketball(fixture)
  }

  protected createTimeline(fixture: Fixture, outcome: BasketballOutcome): BasketballTimeline {
    return createBasketballTimeline(fixture, outcome)
  }

  protected recounted(timeline: BasketballTimeline): BasketballTimeline {
    const { quarters, overtime } = basketballStateAt(timeline, Number.POSITIVE_INFINITY)
    return {
      ...timeline,
      outcome: {
        fate: timeline.outcome.fate,
        quarters: quarters.map((quarter): Pair => quarter ?? [0, 0]),
        overtimes: overtime ? [overtime] : [],
      },
    }
  }

  resultOf(fixture: Fixture): Result | undefined {
    const { fate, quarters, overtimes } = this.outcomeOf(fixture)
    if (fate !== BasketballStatus.ended) return undefined
    const score = pairOf((side) => total(quarters, side) + total(overtimes, side))
    return { score, winnerId: score[0] > score[1] ? fixture.homeId : fixture.awayId }
  }
}
