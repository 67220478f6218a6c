/*
 * Adds to the general sport what is special to football: line-ups, the state of a match at a given
 * time, and orders that change a match by hand. The orders share one pattern: they take the
 * fixture's timeline, build a changed copy and hand it to `replace` together with the current
 * time. Scores can be derived again from a timeline's events, and the result of a tie combines
 * both legs, extra time and penalties.
 */
import { day, endOfTime, type Fixture, hasTeams, hour, minute, pairOf, type Result } from './calendar.ts'
import { footballCompetitions } from './football_competitions.ts'
import { footballCourse } from './football_course.ts'
import { footballFigures } from './football_figures.ts'
import {
  decisionShown,
  type FootballEvent,
  type FootballEventKind,
  type FootballOutcome,
  type FootballState,
  FootballStatus,
  type FootballTimeline,
  footballStateAt,
  footballStrength,
  goalsIn,
  isGoal,
  playFootball,
  shootOuts,
} from './football_match.ts'
import { createFootballTimeline, shootOutEvents } from './football_timeline.ts'
import { Lottery } from './lottery.ts'
import { pick } from './random.ts'
import { SeasonSums } from './season_sums.ts'
import { moved, Sport } from './sport.ts'

/** Which line-ups of a match are known. "emptyOfficial" promises an official line-up, but it has no players. */
export const lineupKinds = ['none', 'predicted', 'official', 'both', 'emptyOfficial', 'ratings'] as const
export type LineupKind = (typeof lineupKinds)[number]

/**
 * Makes a test for membership in the given kinds.
 */
const of =
  (...kinds: LineupKind[]) =>
  (kind: LineupKind) =>
    kinds.includes(kind)
/**
 * "emptyOfficial" passes both tests although it has no official players; "ratings" and "none" pass
 * neither.
 */
export const hasPredictedLineup = of('predicted', 'both', 'emptyOfficial')
export const hasOfficialLineup = of('official', 'both', 'emptyOfficial')

/**
 * Times before kick-off. Exactly a day before, a line-up is already predicted; exactly an hour
 * before, it is still only predicted.
 */
const lineupPredicted = day
const lineupKnown = hour
/**
 * Leagues without line-ups. There are only the players' ratings in their last match. One of these leagues plays each
 * day.
 */
const ratedLeagueIds = [3, 13, 23, 33, 43, 53, 63]

/**
 * An event during half-time still belongs to the first half. Period 4 is kept for kicks of a
 * shoot-out, which `recounted` counts apart; whatever else happens after the second half gets 3.
 */
const periodOf = (status: number, kind: FootballEventKind): FootballEvent['period'] => {
  if (status <= FootballStatus.half) return 1
  if (status === FootballStatus.secondHalf) return 2
  const isKick = kind === 'penalty' || kind === 'missedPenalty'
  return status === FootballStatus.penalties && isKick ? 4 : 3
}

export class Football extends Sport<FootballOutcome, FootballTimeline> {
  /**
   * Field initialisers run after `super()` has returned, so the inherited calendar can be read
   * here.
   */
  readonly lottery = new Lottery(this.calendar, 1)
  readonly figures = new SeasonSums(this, (matches) => footballFigures(this, matches))
  /** Line-ups that a test has chosen. */
  private readonly lineups = new Map<number, LineupKind>()

  constructor(watch = endOfTime) {
    super(footballCompetitions, 10.5 * hour, watch)
  }

  state(fixture: Fixture, now: number): FootballState {
    return footballStateAt(this.timeline(fixture), now)
  }

  lineup(fixture: Fixture, now: number): LineupKind {
    const { id, competition, startsAt } = fixture
    const ordered = this.lineups.get(id)
    // A chosen line-up wins over every rule below, even "none", which is a non-empty string and
    // therefore truthy.
    if (ordered) return ordered
    if (!competition.isHot || startsAt - now > lineupPredicted || !hasTeams(fixture)) return 'none'
    if (ratedLeagueIds.includes(competition.id)) return 'ratings'
    return startsAt - now < lineupKnown ? 'both' : 'predicted'
  }

  setLineup({ id }: Fixture, kind: LineupKind): void {
    this.lineups.set(id, kind)
  }

  override hasCommentary(fixture: Fixture): boolean {
    return fixture.competition.isHot && super.hasCommentary(fixture)
  }

  /** Begins a match now, whatever its planned time. */
  start(fixture: Fixture, now: number, startsAt = now): void {
    // The match is to be played to its end, even if its outcome had another fate.
    const outcome = { ...this.outcomeOf(fixture), fate: FootballStatus.ended }
    const { phases, events } = createFootballTimeline(fixture, outcome)
    // The timeline is made first and then shifted as a whole. If its first phase is at 19:00 and
    // the match is to start at 20:30, everything moves by 90 minutes, including each `halfStart`.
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
    // Phases and events still to come are dropped. If no phase has begun yet, the closing one has
    // no `halfStart`.
    const past = phases.filter(({ at }) => at <= now)
    this.replace(fixture, now, {
      outcome: { ...outcome, fate: status },
      phases: [...past, { at: now, status, halfStart: past.at(-1)?.halfStart }],
      events: events.filter(({ at }) => at <= now),
    })
  }

  /** Lets something happen in a running match, if the side still has a player who can do it. */
  add(fixture: Fixture, now: number, kind: FootballEventKind, isHome: boolean): void {
    const { events, ...timeline } = this.timeline(fixture)
    const event = { at: now, kind, isHome, period: periodOf(this.state(fixture, now).status, kind) }
    // A second yellow card needs a player who already has one. If nobody has, the player gets both now.
    const ways =
      kind === 'secondYellow' ? [[event], [{ ...event, kind: 'yellow' as const }, event]] : [[event]]
    // The first way in which the new event survives is taken, as `footballCourse` leaves out what
    // nobody can do. Sorting is stable, so an added yellow card stays before the second one at the
    // same moment.
    const course = ways
      .map((added) =>
        footballCourse(
          fixture,
          [...events, ...added].sort((a, b) => a.at - b.at),
        ),
      )
      .find((deeds) => deeds.some((deed) => deed.at === now && deed.kind === kind && deed.isHome === isHome))
    if (!course) throw new Error(`Nobody is left for "${kind}"`)
    // The whole course is stored, so later events that have become impossible, for instance after
    // a red card, disappear as well.
    this.replace(fixture, now, { ...timeline, events: course })
  }

  /** Lets penalties decide a running match, whatever its score. */
  shootOut(fixture: Fixture, now: number): void {
    const { outcome, phases, events } = this.timeline(fixture)
    const past = phases.filter(({ at }) => at <= now)
    const halfStart = past.at(-1)?.halfStart
    const kicks = shootOutEvents(now, pick(shootOuts, 4, now))
    // Extra time and penalties begin at the same moment. The empty phase of extra time is still
    // needed, because `recounted` looks for it before giving a score for extra time.
    this.replace(fixture, now, {
      outcome: { ...outcome, fate: FootballStatus.ended },
      phases: [
        ...past,
        { at: now, status: FootballStatus.overtime, halfStart },
        { at: now, status: FootballStatus.penalties, halfStart },
        { at: kicks.at(-1)!.at + minute, status: FootballStatus.ended, halfStart },
      ],
      events: [...events.filter(({ at }) => at <= now), ...kicks],
    })
  }

  /** Takes back the last goal that a side has scored. */
  takeBack(fixture: Fixture, now: number, isHome: boolean): void {
    const { events, ...timeline } = this.timeline(fixture)
    // Goals still to come are left alone. If the side has none so far, `last` is undefined and the
    // filter below removes nothing.
    const last = events.findLast((event) => event.at <= now && event.isHome === isHome && isGoal(event))
    this.replace(fixture, now, { ...timeline, events: events.filter((event) => event !== last) })
  }

  /**
   * Adds a moment for each decision, `decisionShown` after it happened.
   */
  protected override changesOf(timeline: FootballTimeline): number[] {
    const decisions = timeline.events.filter(({ kind }) => kind === 'decision')
    return [...super.changesOf(timeline), ...decisions.map(({ at }) => at + decisionShown)]
  }

  protected strengthOf(teamId: number): number {
    return footballStrength(teamId)
  }

  protected play(fixture: Fixture, firstLeg: FootballOutcome | undefined): FootballOutcome {
    return playFootball(fixture, firstLeg)
  }

  protected createTimeline(fixture: Fixture, outcome: FootballOutcome): FootballTimeline {
    return createFootballTimeline(fixture, outcome)
  }

  /**
   * Takes the state at infinity, so that every event of the timeline counts.
   */
  protected recounted(timeline: FootballTimeline): FootballTimeline {
    const { halfGoals, fullGoals, goals } = footballStateAt(timeline, Number.POSITIVE_INFINITY)
    // A match may have been ended before extra time.
    const hasOvertime = timeline.phases.some(({ status }) => status === FootballStatus.overtime)
    // Only the goals after full time: 2–1 after the second half and 3–1 at the end give [1, 0].
    const overtime = hasOvertime ? pairOf((side) => goals[side] - fullGoals[side]) : undefined
    const taken = timeline.events.filter(({ period }) => period === 4)
    const kicksOf = (isHome: boolean) =>
      taken
        .filter((kick) => kick.isHome === isHome)
        .map(({ kind }) => (kind === 'missedPenalty' ? 'M' : 'G'))
        .join('')
    const kicks = taken.length > 0 ? ([kicksOf(true), kicksOf(false)] as const) : undefined
    const outcome = { ...timeline.outcome, half: halfGoals, full: fullGoals, overtime, kicks }
    return { ...timeline, outcome }
  }

  resultOf(fixture: Fixture): Result | undefined {
    const { fate, full, overtime = [0, 0], kicks } = this.outcomeOf(fixture)
    if (fate !== FootballStatus.ended) return undefined
    // The sides are swapped between the legs, so the first leg's home goals belong to today's away
    // team.
    const [firstAway, firstHome] = fixture.firstLeg ? this.outcomeOf(fixture.firstLeg).full : [0, 0]
    const score = pairOf((side) => full[side] + overtime[side])
    // After a first leg of 2–1 for today's away team, a 1–0 gives 1 + 1 - 0 - 2 = 0. Only such a
    // zero lets the kicks decide; without kicks there is no winner.
    const lead =
      score[0] + firstHome - score[1] - firstAway || (kicks ? goalsIn(kicks[0]) - goalsIn(kicks[1]) : 0)
    return {
      score,
      settled: full,
      winnerId: lead > 0 ? fixture.homeId : lead < 0 ? fixture.awayId : undefined,
    }
  }
}
