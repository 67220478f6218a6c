/*
 * Runs basketball on top of the shared Sport class, which gets the competitions and the way to
 * play a match from here. Questions about a match read its timeline and compute the state or the
 * course for the given moment. Manual changes take that timeline, build an altered copy and hand
 * it to replace. Points and calls need a running clock, while an overtime needs a period that has
 * already begun.
 */
import { basketballCompetitions } from './basketball_competitions.ts'
import { basketballCourse } from './basketball_course.ts'
import { basketballFigures } from './basketball_figures.ts'
import type { BasketballGame } from './basketball_game.ts'
import {
  type BasketballCall,
  type BasketballOutcome,
  type BasketballPlay,
  type BasketballState,
  BasketballStatus,
  type BasketballTimeline,
  basketballStateAt,
  basketballStrength,
  createBasketballTimeline,
  overtimeMinutes,
  overtimesAtMost,
  playBasketball,
  playPeriod,
  total,
} from './basketball_match.ts'
import { endOfTime, type Fixture, hour, type Pair, pairOf, type Result } from './calendar.ts'
import { Lottery } from './lottery.ts'
import { SeasonSums } from './season_sums.ts'
import { moved, Sport } from './sport.ts'
import { byShareOfWins } from './standings.ts'

/** The shots that give a side this many points at the same moment. More than three points take several shots. */
const shots = (at: number, isHome: boolean, points: number, period: number): BasketballPlay[] =>
  Array.from({ length: Math.ceil(points / 3) }, (_, index) => {
    // Seven points become shots of 3, 3 and 1. Zero points give an empty list, which extend relies
    // on when the score is already level.
    return { at, isHome, points: Math.min(points - index * 3, 3), period }
  })

export class Basketball extends Sport<BasketballOutcome, BasketballTimeline> {
  readonly lottery = new Lottery(this.calendar, 301)
  readonly figures = new SeasonSums(this, (matches) =>
    basketballFigures(
      this,
      matches.filter(({ stage }) => stage === 'league'),
    ),
  )
  readonly playOffFigures = new SeasonSums(this, (matches) =>
    basketballFigures(
      this,
      matches.filter(({ stage }) => stage !== 'league'),
    ),
  )

  constructor(watch = endOfTime) {
    super(basketballCompetitions, 13 * hour, watch, byShareOfWins)
  }

  state(fixture: Fixture, now: number): BasketballState {
    return basketballStateAt(this.timeline(fixture), now)
  }

  /** Who did what in the match up to now. Only its page needs this, not the lists. */
  course(fixture: Fixture, now: number): BasketballGame {
    return basketballCourse(fixture, this.timeline(fixture), now)
  }

  /** A running clock changes all the time, so the match has always changed. */
  override hasChanged(fixture: Fixture, before: number, now: number): boolean {
    return super.hasChanged(fixture, before, now) || this.state(fixture, now).clock !== undefined
  }

  /** Begins a match now, whatever its planned time. */
  start(fixture: Fixture, now: number, startsAt = now): void {
    // Overwrites the fate, so a match started by hand runs to its end even if another fate was
    // drawn for it.
    const outcome = { ...this.outcomeOf(fixture), fate: BasketballStatus.ended }
    const { phases, events } = createBasketballTimeline(fixture, outcome)
    // Everything moves by the same amount, so breaks and events keep their distances. A first
    // phase planned for 20:00 and started at 19:30 gives a delay of minus 30 minutes.
    const delay = startsAt - phases[0]!.at
    this.replace(fixture, now, { outcome, phases: moved(phases, delay), events: moved(events, delay) })
  }

  /** Ends a running match, or breaks it off with another status. */
  end(fixture: Fixture, now: number, status: number = BasketballStatus.ended): void {
    const { outcome, phases, events } = this.timeline(fixture)
    // Drops what was to come after now and keeps what was already told. The new phase is put last,
    // so it also follows one that began at this very moment.
    this.replace(fixture, now, {
      outcome: { ...outcome, fate: status },
      phases: [...phases.filter(({ at }) => at <= now), { at: now, status }],
      events: events.filter(({ at }) => at <= now),
    })
  }

  /** Gives a side points in a running period. */
  score(fixture: Fixture, now: number, points: number, isHome: boolean): void {
    // The negated comparison refuses NaN too.
    if (!(points > 0)) throw new Error(`Nobody scores ${points} points`)
    this.add(fixture, now, (period) => shots(now, isHome, points, period))
  }

  /** Lets a side take a time-out or change a player in a running period. */
  call(fixture: Fixture, now: number, call: BasketballCall, isHome: boolean): void {
    // Zero points leave the score alone, and basketballCourse looks at the call first, so this
    // does not become a missed shot.
    this.add(fixture, now, (period) => [{ at: now, isHome, points: 0, period, call }])
  }

  private add(fixture: Fixture, now: number, playsIn: (period: number) => BasketballPlay[]): void {
    const { events, ...timeline } = this.timeline(fixture)
    const { status, clock } = this.state(fixture, now)
    if (!clock) throw new Error(`Nobody plays in status ${status}`)
    // The sort is stable, so new plays follow older ones of the same moment and the course told so
    // far keeps its order.
    const all = [...events, ...playsIn(status)].sort((a, b) => a.at - b.at)
    this.replace(fixture, now, { ...timeline, events: all })
  }

  /** Levels the score and begins the next overtime now. */
  extend(fixture: Fixture, now: number): void {
    const { outcome, phases, events } = this.timeline(fixture)
    const { score } = this.state(fixture, now)
    // Leaves out an end that was already reached, so a finished match can go on.
    const before = phases.filter(({ at, status }) => at <= now && status > BasketballStatus.notStarted)
    const last = before.findLast(({ seconds }) => seconds)?.status
    // The first overtime can follow any earlier period, even the second quarter. After that the
    // number goes up by one.
    const next = Math.max(BasketballStatus.overtime, (last ?? 0) + 1)
    if (!last || next >= BasketballStatus.overtime + overtimesAtMost)
      throw new Error(`No overtime follows status ${last}`)
    const { phase, events: coming } = playPeriod(fixture, next, now, overtimeMinutes, [12, 9])
    // At 80:87 the home side gets 7 points now. They count in the last period played, not in the
    // overtime, which begins level.
    this.replace(fixture, now, {
      outcome: { ...outcome, fate: BasketballStatus.ended },
      phases: [...before, phase, { at: now + phase.lasts, status: BasketballStatus.ended }],
      events: [
        ...events.filter(({ at }) => at <= now),
        ...shots(now, score[0] < score[1], Math.abs(score[0] - score[1]), last),
        ...coming.sort((a, b) => a.at - b.at),
      ],
    })
  }

  protected strengthOf(teamId: number): number {
    return basketballStrength(teamId)
  }

  protected play(fixture: Fixture): BasketballOutcome {
    return playBasketball(fixture)
  }

  protected createTimeline(fixture: Fixture, outcome: BasketballOutcome): BasketballTimeline {
    return createBasketballTimeline(fixture, outcome)
  }

  protected recounted(timeline: BasketballTimeline): BasketballTimeline {
    // Infinity takes in all events. Quarters without a score become 0:0, and the state has a
    // single pair for overtime, so the list gets at most one entry.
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
    // A match that was broken off has no result, however many points were scored.
    if (fate !== BasketballStatus.ended) return undefined
    const score = pairOf((side) => total(quarters, side) + total(overtimes, side))
    return { score, settled: score, winnerId: score[0] > score[1] ? fixture.homeId : fixture.awayId }
  }
}
