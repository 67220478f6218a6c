import {
  Calendar,
  day,
  type Fixture,
  hasTeams,
  hour,
  longest,
  minute,
  type Result,
  type Watch,
} from './calendar.ts'
import { type Competition, homeCompetitionIdOf } from './competition.ts'
import type { Lottery } from './lottery.ts'
import { inLanguage } from './names.ts'
import { tablesOf } from './play_offs.ts'
import { chance } from './random.ts'
import { SeasonSums } from './season_sums.ts'
import { appearancesIn, byPoints, tableOf } from './standings.ts'

/** The list of a day also has matches that began this long before it. So no match vanishes while it is played. */
const carriedOver = 3 * hour

export interface Timeline<Outcome> {
  readonly outcome: Outcome
  /** Phases and events are in the order of their time. */
  readonly phases: readonly { readonly at: number }[]
  readonly events: readonly { readonly at: number }[]
}

/** A sport at any moment. Everything is computed from the time, and only when it is asked for. */
export abstract class Sport<Outcome, T extends Timeline<Outcome>> {
  readonly calendar: Calendar
  abstract readonly lottery: Lottery
  /** The matches of a season that have been played to the end. */
  readonly ended = new SeasonSums(this, (matches) => matches)
  /** The winner of a season: of its last match, or else of the table. */
  readonly champions = new SeasonSums(this, (matches, { teamIds }) => {
    const final = matches.findLast(({ stage }) => stage === 'final')
    if (final) return this.resultOf(final)!.winnerId
    return tableOf(
      teamIds,
      appearancesIn(matches, (fixture) => this.resultOf(fixture)!.score),
      this.calendar.order,
    )[0]!.teamId
  })
  private readonly timelines = new Map<number, T>()
  /** When a test last changed each match. */
  private readonly edits = new Map<number, number>()
  /** How often tests have changed matches of each competition. */
  private readonly editCounts = new Map<number, number>()
  private readonly oddIds = new Set<number>()
  private readonly silentIds = new Set<number>()
  private readonly videoCounts = new Map<number, number>()
  private readonly rankings = new Map<string, ReadonlyMap<number, number>>()
  private today: { key: string; list: readonly Fixture[] } | undefined

  constructor(competitions: readonly Competition[], dayStart: number, watch: Watch, order = byPoints) {
    this.calendar = new Calendar(competitions, dayStart, (fixture) => this.resultOf(fixture), watch, order)
  }

  /** The matches of the day in the order of their start. The list stays the same until the next match day begins. */
  live(now: number): readonly Fixture[] {
    const date = this.calendar.dayOf(now)
    // The teams of a knock-out become known once all matches of the day before are over, so the list is made anew then.
    const key = `${date} ${this.calendar.dayOf(now - longest)}`
    if (this.today?.key !== key) {
      const start = this.calendar.startOf(date)
      this.today = { key, list: this.calendar.between(start - carriedOver, start + day) }
    }
    return this.today.list
  }

  /** The matches that everybody talks about: two strong teams in a competition that stands first. */
  bigMatches(from: number, to: number): Fixture[] {
    const competitions = this.calendar.competitions.filter(({ isTop }) => isTop)
    return this.calendar.between(from, to, competitions).filter((fixture) => this.isBig(fixture))
  }

  isBig(fixture: Fixture): boolean {
    const { competition, homeId, awayId } = fixture
    const isStrong = (teamId: number) => this.strengthOf(teamId) > 0.3
    return competition.isTop && hasTeams(fixture) && isStrong(homeId) && isStrong(awayId)
  }

  /** The day's matches that take part in this game of the lottery. */
  liveInGame(game: number, now: number): Fixture[] {
    return this.live(now).filter((fixture) => this.lottery.numberOf(fixture, game))
  }

  timeline(fixture: Fixture): T {
    if (!hasTeams(fixture)) return this.pastTimeline(fixture)
    let timeline = this.timelines.get(fixture.id)
    if (!timeline) {
      timeline = this.createTimeline(fixture, this.outcomeOf(fixture))
      this.timelines.set(fixture.id, timeline)
    }
    return timeline
  }

  /** The same as `timeline`, but the result isn't kept: a whole season would need too much memory. */
  pastTimeline(fixture: Fixture): T {
    return this.timelines.get(fixture.id) ?? this.createTimeline(fixture, this.outcomeOf(fixture))
  }

  /** This number changes whenever a test changes a match of the competition. */
  editsOf({ id }: Competition): number {
    return this.editCounts.get(id) ?? 0
  }

  /**
   * Whether anything about the match changed between two moments. The clock may have been moved back in between. What has
   * happened since then counts too.
   */
  hasChanged(fixture: Fixture, before: number, now: number): boolean {
    const [from, to] = before < now ? [before, now] : [now - minute, before]
    const edit = this.edits.get(fixture.id)
    if (edit !== undefined && edit > from && edit <= to) return true
    if (edit === undefined && (fixture.startsAt - longest > to || fixture.startsAt + longest < from))
      return false
    return this.changesOf(this.timeline(fixture)).some((at) => at > from && at <= to)
  }

  /** This text changes whenever a test changes the match. What the app was told before may then be wrong. */
  version(fixture: Fixture): string {
    return `v${this.edits.get(fixture.id) ?? 0}`
  }

  /** Whether a match had been played to its end at a moment. */
  hadEnded(fixture: Fixture, at: number): boolean {
    if (!this.resultOf(fixture)) return false
    // The times of old and coming matches are enough here. Computing the course of each match would take too long for a
    // whole season.
    if (!this.timelines.has(fixture.id)) {
      if (fixture.startsAt > at) return false
      if (fixture.startsAt + longest < at) return true
    }
    return this.timeline(fixture).phases.at(-1)!.at <= at
  }

  /** The time up to which the analysis of a match counts: its start, or now if it hasn't begun. */
  eveOf(fixture: Fixture, now: number): number {
    return Math.min(fixture.startsAt, this.timeline(fixture).phases[0]!.at, now)
  }

  /** The team's place in its league before the match. There is none in a cup or before the first round. */
  ranking(teamId: number, { competition, startsAt }: Fixture, now: number): number | undefined {
    return competition.isCup ? undefined : this.placeIn(competition, Math.min(startsAt, now), teamId)
  }

  /**
   * The team's place as the feeds write it. In cups and in untidy leagues, the name of the team's league stands in
   * front.
   */
  rankingText(
    teamId: number,
    { competition, startsAt }: Fixture,
    lang: string,
    now: number,
  ): string | undefined {
    const league = this.calendar.competitions[homeCompetitionIdOf(teamId) - 1]
    if (!league || league.isCup) return undefined
    const place = this.placeIn(league, Math.min(startsAt, now), teamId)
    if (place === undefined) return undefined
    const isNamed = competition.isCup || competition.isUnkind
    return isNamed ? `${inLanguage(league.shortName, lang).slice(0, 3)}${place}` : String(place)
  }

  private placeIn(league: Competition, at: number, teamId: number): number | undefined {
    const { season, rounds } = this.calendar.over(league, at)
    if (rounds === 0) return undefined
    const key = `${league.id} ${season} ${rounds}`
    let ranking = this.rankings.get(key)
    if (!ranking) {
      const table = this.calendar.standings(league, season, rounds)
      ranking = new Map(
        tablesOf(league, table).flatMap((rows) => rows.map(({ teamId }, index) => [teamId, index + 1])),
      )
      this.rankings.set(key, ranking)
    }
    return ranking.get(teamId)
  }

  hasAnimation({ id, competition }: Fixture): boolean {
    return competition.isHot || chance(1, id) < 0.5
  }

  /** The number of live videos of a match. It is none or three, unless a test sets it. */
  videoCount({ id, competition }: Fixture): number {
    return this.videoCounts.get(id) ?? (competition.isHot && chance(4, id) < 0.5 ? 3 : 0)
  }

  setVideoCount({ id }: Fixture, count: number): void {
    this.videoCounts.set(id, count)
  }

  /** Three flags, as the feeds write them: own videos, videos of others, and a third kind that doesn't exist here. */
  videoFlags(fixture: Fixture): string {
    const count = this.videoCount(fixture)
    return `${Number(count > 1)}${Number(count > 0)}0`
  }

  /** Whether the match has a commentary. Every match has one, unless a test turns it off. */
  hasCommentary({ id }: Fixture): boolean {
    return !this.silentIds.has(id)
  }

  setCommentary({ id }: Fixture, isOn: boolean): void {
    if (isOn) this.silentIds.delete(id)
    else this.silentIds.add(id)
  }

  /** From now on, the feeds write nonsense about the match. */
  makeOdd(fixture: Fixture, now: number): void {
    this.oddIds.add(fixture.id)
    this.edits.set(fixture.id, now)
  }

  isOdd({ id }: Fixture): boolean {
    return this.oddIds.has(id)
  }

  /** Matches with nonsense in their data come twice. */
  asTold(fixtures: readonly Fixture[]): Fixture[] {
    return fixtures.flatMap((fixture) => (this.isOdd(fixture) ? [fixture, fixture] : fixture))
  }

  protected replace(fixture: Fixture, now: number, timeline: T): void {
    if (!hasTeams(fixture)) throw new Error(`Nobody knows yet who plays match ${fixture.id}`)
    this.timelines.set(fixture.id, this.recounted(timeline))
    this.edits.set(fixture.id, now)
    this.editCounts.set(fixture.competition.id, this.editsOf(fixture.competition) + 1)
    for (const id of this.calendar.redraw(fixture.competition, now)) this.timelines.delete(id)
  }

  outcomeOf(fixture: Fixture): Outcome {
    const known = this.timelines.get(fixture.id)?.outcome
    return known ?? this.play(fixture, fixture.firstLeg && this.outcomeOf(fixture.firstLeg))
  }

  protected changesOf({ phases, events }: T): number[] {
    return [...phases, ...events].map(({ at }) => at)
  }

  /** A team's strength, from -1 to 1. */
  protected abstract strengthOf(teamId: number): number
  /** How a match ends, without its course. */
  protected abstract play(fixture: Fixture, firstLeg: Outcome | undefined): Outcome
  protected abstract createTimeline(fixture: Fixture, outcome: Outcome): T
  /** The timeline with the outcome that follows from its events. */
  protected abstract recounted(timeline: T): T
  /** The result of a match. There is none if it isn't played to its end. */
  abstract resultOf(fixture: Fixture): Result | undefined
}

/** The same items, moved by a span of time. */
export const moved = <T extends { readonly at: number }>(items: readonly T[], by: number): T[] =>
  items.map((item) => ({ ...item, at: item.at + by }))
