import { type Fixture, hour, pairOf, type Result } from './calendar.ts'
import { playerIdOf } from './competition.ts'
import { footballCompetitions } from './football_competitions.ts'
import {
  decisionShown,
  type FootballEventKind,
  type FootballOutcome,
  type FootballState,
  FootballStatus,
  type FootballTimeline,
  footballStateAt,
  goalsIn,
  playFootball,
} from './football_match.ts'
import { createFootballTimeline } from './football_timeline.ts'
import { Lottery } from './lottery.ts'
import { moved, Sport } from './sport.ts'

/** Before that, they are only guessed. */
const lineupKnown = hour

export class Football extends Sport<FootballOutcome, FootballTimeline> {
  readonly lottery = new Lottery(this.calendar, 1)

  constructor() {
    super(footballCompetitions, 10.5 * hour)
  }

  state(fixture: Fixture, now: number): FootballState {
    return footballStateAt(this.timeline(fixture), now)
  }

  lineup({ competition, startsAt }: Fixture, now: number): 'none' | 'predicted' | 'official' {
    if (!competition.isHot) return 'none'
    return startsAt - now < lineupKnown ? 'official' : 'predicted'
  }

  /** Kicks a match off now, whenever it was planned. */
  start(fixture: Fixture, now: number, startsAt = now): void {
    const outcome = { ...this.outcomeOf(fixture), fate: FootballStatus.ended }
    const { phases, events } = createFootballTimeline(fixture, outcome)
    const delay = startsAt - phases[0]!.at
    this.replace(fixture, now, {
      outcome,
      phases: moved(phases, delay).map((phase) => ({ ...phase, halfStart: phase.halfStart! + delay })),
      events: moved(events, delay),
    })
  }

  /** Ends a running match, or breaks it off with another status. */
  end(fixture: Fixture, now: number, status: number = FootballStatus.ended): void {
    const { outcome, phases, events } = this.timeline(fixture)
    const past = phases.filter(({ at }) => at <= now)
    this.replace(fixture, now, {
      outcome: { ...outcome, fate: status },
      phases: [...past, { at: now, status, halfStart: past.at(-1)?.halfStart }],
      events: events.filter(({ at }) => at <= now),
    })
  }

  /** Lets something happen in a running match. */
  add(fixture: Fixture, now: number, kind: FootballEventKind, isHome: boolean): void {
    const { events, ...timeline } = this.timeline(fixture)
    const { status } = this.state(fixture, now)
    const period = status <= FootballStatus.firstHalf ? 1 : status === FootballStatus.overtime ? 3 : 2
    const playerId = playerIdOf(isHome ? fixture.homeId : fixture.awayId, 9)
    const event = { at: now, kind, isHome, period, playerId } as const
    this.replace(fixture, now, { ...timeline, events: [...events, event].sort((a, b) => a.at - b.at) })
  }

  /** Takes the last goal back that a side has scored so far. */
  takeBack(fixture: Fixture, now: number, isHome: boolean): void {
    const { events, ...timeline } = this.timeline(fixture)
    const last = events.findLast(
      (event) =>
        event.at <= now && event.isHome === isHome && ['goal', 'penalty', 'ownGoal'].includes(event.kind),
    )
    this.replace(fixture, now, { ...timeline, events: events.filter((event) => event !== last) })
  }

  protected override changesOf(timeline: FootballTimeline): number[] {
    const decisions = timeline.events.filter(({ kind }) => kind === 'decision')
    return [...super.changesOf(timeline), ...decisions.map(({ at }) => at + decisionShown)]
  }

  protected play(fixture: Fixture, firstLeg: FootballOutcome | undefined): FootballOutcome {
    return playFootball(fixture, firstLeg)
  }

  protected createTimeline(fixture: Fixture, outcome: FootballOutcome): FootballTimeline {
    return createFootballTimeline(fixture, outcome)
  }

  protected recounted(timeline: FootballTimeline): FootballTimeline {
    const { halfGoals, fullGoals, goals } = footballStateAt(timeline, Number.POSITIVE_INFINITY)
    // A match may have been ended before it came that far.
    const hasOvertime = timeline.phases.some(({ status }) => status === FootballStatus.overtime)
    const overtime = hasOvertime ? pairOf((side) => goals[side] - fullGoals[side]) : undefined
    return { ...timeline, outcome: { ...timeline.outcome, half: halfGoals, full: fullGoals, overtime } }
  }

  resultOf(fixture: Fixture): Result | undefined {
    const { fate, full, overtime = [0, 0], kicks } = this.outcomeOf(fixture)
    if (fate !== FootballStatus.ended) return undefined
    const [firstAway, firstHome] = fixture.firstLeg ? this.outcomeOf(fixture.firstLeg).full : [0, 0]
    const score = pairOf((side) => full[side] + overtime[side])
    const lead =
      score[0] + firstHome - score[1] - firstAway || (kicks ? goalsIn(kicks[0]) - goalsIn(kicks[1]) : 0)
    return { score, winnerId: lead > 0 ? fixture.homeId : lead < 0 ? fixture.awayId : undefined }
  }
}
