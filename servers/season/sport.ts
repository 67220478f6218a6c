import { Calendar, day, type Fixture, hasTeams, hour, longest, type Result, type Watch } from './calendar.ts'
import { type Competition, homeCompetitionIdOf } from './competition.ts'
import type { Lottery } from './lottery.ts'
import { inLanguage } from './names.ts'
import { tablesOf } from './play_offs.ts'
import { chance } from './random.ts'
import { SeasonSums } from './season_sums.ts'
import { appearancesIn, byPoints, tableOf } from './standings.ts'

/** A list of the day also has what began shortly before it, so that no match vanishes while it is played. */
const carriedOver = 3 * hour

export interface Timeline<Outcome> {
  readonly outcome: Outcome
  /** Both in the order of their time. */
  readonly phases: readonly { readonly at: number }[]
  readonly events: readonly { readonly at: number }[]
}

/** A sport as it is at any moment: all is worked out from the time, and only what is asked for. */
export abstract class Sport<Outcome, T extends Timeline<Outcome>> {
  readonly calendar: Calendar
  abstract readonly lottery: Lottery
  /** The matches of a season that have been played to the end. */
  readonly ended = new SeasonSums(this, (matches) => matches)
  /** Who won a season that is over: its last match, or else the table. */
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
  /** When a person last interfered with a match. */
  private readonly edits = new Map<number, number>()
  /** How often that happened in each competition. */
  private readonly editCounts = new Map<number, number>()
  private readonly oddIds = new Set<number>()
  private readonly silentIds = new Set<number>()
  private readonly videoCounts = new Map<number, number>()
  private readonly rankings = new Map<string, ReadonlyMap<number, number>>()
  private today: { key: string; list: readonly Fixture[] } | undefined

  constructor(competitions: readonly Competition[], dayStart: number, watch: Watch, order = byPoints) {
    this.calendar = new Calendar(competitions, dayStart, (fixture) => this.resultOf(fixture), watch, order)
  }

  /** The matches of the day in the order of their start; the same ones until the next match day begins. */
  live(now: number): readonly Fixture[] {
    const date = this.calendar.dayOf(now)
    // A knock-out is drawn when the last match of the day before must be over.
    const key = `${date} ${this.calendar.dayOf(now - longest)}`
    if (this.today?.key !== key) {
      const start = this.calendar.startOf(date)
      this.today = { key, list: this.calendar.between(start - carriedOver, start + day) }
    }
    return this.today.list
  }

  /** Two strong teams of a competition that stands first: the matches that everybody talks of. */
  bigMatches(from: number, to: number): Fixture[] {
    const competitions = this.calendar.competitions.filter(({ isTop }) => isTop)
    return this.calendar.between(from, to, competitions).filter((fixture) => this.isBig(fixture))
  }

  isBig(fixture: Fixture): boolean {
    const { competition, homeId, awayId } = fixture
    const isStrong = (teamId: number) => this.strengthOf(teamId) > 0.3
    return competition.isTop && hasTeams(fixture) && isStrong(homeId) && isStrong(awayId)
  }

  /** Those of them that take part in this game of the lottery. */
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

  /** The same for one look at it: a whole season's courses are too many to keep. */
  pastTimeline(fixture: Fixture): T {
    return this.timelines.get(fixture.id) ?? this.createTimeline(fixture, this.outcomeOf(fixture))
  }

  /** Another number whenever somebody interfered with a match of the competition. */
  editsOf({ id }: Competition): number {
    return this.editCounts.get(id) ?? 0
  }

  /** Whether anything about the match changed between two moments; the clock may have gone back. */
  hasChanged(fixture: Fixture, before: number, now: number): boolean {
    const [from, to] = before < now ? [before, now] : [now, before]
    const edit = this.edits.get(fixture.id)
    if (edit !== undefined && edit > from && edit <= to) return true
    if (edit === undefined && (fixture.startsAt - longest > to || fixture.startsAt + longest < from))
      return false
    return this.changesOf(this.timeline(fixture)).some((at) => at > from && at <= to)
  }

  /** Another text whenever somebody interfered with the match: what was told about it before may be wrong. */
  version(fixture: Fixture): string {
    return `v${this.edits.get(fixture.id) ?? 0}`
  }

  /** Whether a match had been played to its end at a moment. */
  hadEnded(fixture: Fixture, at: number): boolean {
    if (!this.resultOf(fixture)) return false
    // Whoever asks for a whole season needn't wait for the course of each match.
    if (!this.timelines.has(fixture.id)) {
      if (fixture.startsAt > at) return false
      if (fixture.startsAt + longest < at) return true
    }
    return this.timeline(fixture).phases.at(-1)!.at <= at
  }

  /** Until when something had to happen to be known before the match, or by now. */
  eveOf(fixture: Fixture, now: number): number {
    return Math.min(fixture.startsAt, this.timeline(fixture).phases[0]!.at, now)
  }

  /** The team's place in its league before the match; nothing in a cup or before the first round. */
  ranking(teamId: number, { competition, startsAt }: Fixture, now: number): number | undefined {
    return competition.isCup ? undefined : this.placeIn(competition, Math.min(startsAt, now), teamId)
  }

  /** As the feeds write it: in a cup, and wherever a feed isn't tidy, the league stands in front. */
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

  /** How many live videos there are: none or three, until a person sets it. */
  videoCount({ id, competition }: Fixture): number {
    return this.videoCounts.get(id) ?? (competition.isHot && chance(4, id) < 0.5 ? 3 : 0)
  }

  setVideoCount({ id }: Fixture, count: number): void {
    this.videoCounts.set(id, count)
  }

  /** As the feeds tell it: own videos, those of others, and a third kind that nobody has. */
  videoFlags(fixture: Fixture): string {
    const count = this.videoCount(fixture)
    return `${Number(count > 1)}${Number(count > 0)}0`
  }

  /** Whether somebody tells the match in words, which he does until a person stops him. */
  hasCommentary({ id }: Fixture): boolean {
    return !this.silentIds.has(id)
  }

  setCommentary({ id }: Fixture, isOn: boolean): void {
    if (isOn) this.silentIds.delete(id)
    else this.silentIds.add(id)
  }

  /** From now on the feeds write nonsense about the match. */
  makeOdd(fixture: Fixture, now: number): void {
    this.oddIds.add(fixture.id)
    this.edits.set(fixture.id, now)
  }

  isOdd({ id }: Fixture): boolean {
    return this.oddIds.has(id)
  }

  /** The odd ones twice. */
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

  /** From -1 to 1. */
  protected abstract strengthOf(teamId: number): number
  /** How a match will have ended, without its course. */
  protected abstract play(fixture: Fixture, firstLeg: Outcome | undefined): Outcome
  protected abstract createTimeline(fixture: Fixture, outcome: Outcome): T
  /** The same with the outcome that its events lead to. */
  protected abstract recounted(timeline: T): T
  /** How it will have ended; nothing when it is not played to its end. */
  abstract resultOf(fixture: Fixture): Result | undefined
}

/** The same a while later or earlier. */
export const moved = <T extends { readonly at: number }>(items: readonly T[], by: number): T[] =>
  items.map((item) => ({ ...item, at: item.at + by }))
