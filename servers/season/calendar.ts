import type { Competition } from './competition.ts'
import {
  isHomeOfBetter,
  isWon,
  type PlayOffStage,
  playOffRound,
  playOffRounds,
  seeds,
  seriesLength,
  stagesOf,
} from './play_offs.ts'
import { type Appearance, appearancesOf, byPoints, type Standing, tableOf } from './standings.ts'

export const minute = 60_000
export const hour = 60 * minute
export const day = 24 * hour
/** Match days begin by the time in China. */
const zone = 8 * hour

/** The number of the day in China at this time. */
export const dateOf = (time: number): number => Math.floor((time + zone) / day)

export interface Fixture {
  readonly id: number
  readonly competition: Competition
  /** Seasons count from 1970. */
  readonly season: number
  /** Rounds count from 0. */
  readonly round: number
  readonly homeId: number
  readonly awayId: number
  readonly startsAt: number
  readonly stage: 'league' | 'group' | PlayOffStage
  /** The group in a cup's group stage, from 0. */
  readonly group?: number
  /** The match can't end without a winner, as in a knock-out. A first leg counts too. */
  readonly isDecider: boolean
  readonly firstLeg?: Fixture
  /** When the teams of a knock-out match become known. */
  readonly drawnAt?: number
  /** The match takes place only if its series has no winner before. This becomes known at `drawnAt` too. */
  readonly isIfNeeded?: boolean
}

type Tie = Pick<Fixture, 'homeId' | 'awayId' | 'group' | 'firstLeg'>

/** Two teams that meet again and again until one of them has won often enough. */
export interface Series {
  /** The team with the better place in the table stands first. */
  readonly teamIds: Pair
  readonly fixtures: readonly Fixture[]
}

export type Pair = [home: number, away: number]

export const pairOf = (of: (side: 0 | 1) => number): Pair => [of(0), of(1)]

export interface Result {
  readonly score: Pair
  /** The score that decides bets. In football, extra time doesn't count. */
  readonly settled: Pair
  readonly winnerId: number | undefined
}

/** Tells the present time. */
export interface Watch {
  readonly now: number
}

/** A time after everything. With it, a calendar knows all that will ever happen. */
export const endOfTime: Watch = { now: Number.POSITIVE_INFINITY }

/** Whether the teams of a match are known. */
export const hasTeams = ({ homeId }: Fixture): boolean => homeId !== 0

export const groupRounds = 6
const leagueDays = 364
/** No match lasts longer than this. No match is called off earlier than this before its start. */
export const longest = 4 * hour

export const roundsOf = ({ isCup, legs, interval }: Competition): number =>
  isCup ? groupRounds + 2 * legs + 1 : leagueDays / interval

/** The rounds that count for tables. A league's season may end with a knock-out, which doesn't count. */
export const tableRoundsOf = (competition: Competition): number =>
  competition.isCup ? groupRounds : roundsOf(competition) - playOffRounds(competition)

/** The matches of one round, in which everybody meets everybody over and over. */
function pairs(teamIds: readonly number[], round: number): Tie[] {
  const others = teamIds.length - 1
  const isReturn = Math.floor(round / others) % 2 === 1
  return Array.from({ length: teamIds.length / 2 }, (_, index) => {
    const first = teamIds[(round + index) % others]!
    const second = index === 0 ? teamIds[others]! : teamIds[(((round - index) % others) + others) % others]!
    const isSwapped = isReturn !== (index === 0 ? round % 2 === 1 : index % 2 === 1)
    return isSwapped ? { homeId: second, awayId: first } : { homeId: first, awayId: second }
  })
}

/**
 * The matches of all days, past and future. Nothing is stored. A match's number holds its day, its competition and its
 * place in the round, so any match can be computed from its number, also after a restart.
 */
export class Calendar {
  private readonly rounds = new Map<string, readonly Fixture[]>()
  private readonly topSlots = new Map<number, ReadonlyMap<string, number>>()
  readonly competitions: readonly Competition[]
  private readonly topLeagues: readonly Competition[]
  private readonly dayStart: number
  private readonly resultOf: (fixture: Fixture) => Result | undefined
  private readonly watch: Watch

  /**
   * `dayStart` is the time of day in China at which a match day begins. `resultOf` gives nothing for a match without a
   * result. The teams of a knock-out are shown once `watch` has reached the time when they are known.
   */
  constructor(
    competitions: readonly Competition[],
    dayStart: number,
    resultOf: (fixture: Fixture) => Result | undefined,
    watch: Watch,
    /** The order of the teams in tables. */
    readonly order = byPoints,
  ) {
    this.competitions = competitions
    this.topLeagues = competitions.filter(({ isTop, isCup }) => isTop && !isCup)
    this.dayStart = dayStart
    this.resultOf = resultOf
    this.watch = watch
  }

  dayOf(time: number): number {
    return Math.floor((time + zone - this.dayStart) / day)
  }

  /** The time at which match day number `date` begins. */
  startOf(date: number): number {
    return date * day + this.dayStart - zone
  }

  fixture(id: number): Fixture | undefined {
    const competition = this.competitions[(id >> 5) & 1023]
    if (!competition || id <= 0) return undefined
    const total = Math.floor(((id >> 15) + firstDay - offsetOf(competition)) / competition.interval)
    return this.asKnown(this.fixturesOf(competition, total)).find((fixture) => fixture.id === id)
  }

  /** The matches with these numbers, which are joined by commas. Numbers without a match are left out. */
  fixtures(ids: string): Fixture[] {
    return ids.split(',').flatMap((id) => this.fixture(Number(id)) ?? [])
  }

  /** The matches that begin between two moments, in the order of their start. */
  between(from: number, to: number, competitions = this.competitions): Fixture[] {
    const found: Fixture[] = []
    for (let date = this.dayOf(from); date <= this.dayOf(to - 1); date++) {
      for (const competition of competitions) {
        const passed = date - offsetOf(competition)
        if (passed % competition.interval >= competition.spread) continue
        const round = this.fixturesOf(competition, Math.floor(passed / competition.interval))
        for (const fixture of this.asKnown(round)) {
          if (fixture.startsAt >= from && fixture.startsAt < to && this.dayOf(fixture.startsAt) === date)
            found.push(fixture)
        }
      }
    }
    return found.sort((a, b) => a.startsAt - b.startsAt || a.id - b.id)
  }

  /** The rounds of a season in their order, or only the first `count` of them. */
  roundsIn(competition: Competition, season: number, count = roundsOf(competition)): (readonly Fixture[])[] {
    return Array.from({ length: count }, (_, round) => this.round(competition, season, round))
  }

  round(competition: Competition, season: number, round: number): readonly Fixture[] {
    return this.asKnown(this.wholeRound(competition, season, round))
  }

  /** A round with all its teams. Only this class may see it before it is drawn. */
  private wholeRound(competition: Competition, season: number, round: number): readonly Fixture[] {
    return this.fixturesOf(competition, season * roundsOf(competition) + round)
  }

  /**
   * The matches as they are known now. If a knock-out hasn't been drawn, its matches have no teams, and those that may
   * not be needed are left out.
   */
  private asKnown(fixtures: readonly Fixture[]): readonly Fixture[] {
    const { now } = this.watch
    if (fixtures.every(({ drawnAt = now }) => drawnAt <= now)) return fixtures
    return fixtures.flatMap((fixture) => {
      if (fixture.drawnAt === undefined || fixture.drawnAt <= now) return fixture
      return fixture.isIfNeeded ? [] : { ...fixture, homeId: 0, awayId: 0, firstLeg: undefined }
    })
  }

  /** The present season and round. */
  current(competition: Competition, now: number): { season: number; round: number } {
    const total = Math.floor((this.dayOf(now) - offsetOf(competition)) / competition.interval)
    return { season: Math.floor(total / roundsOf(competition)), round: total % roundsOf(competition) }
  }

  /** The name of a season, such as "2026-2027". A cup has "2026-3" when it is played for the third time in a year. */
  seasonName(competition: Competition, season: number): string {
    const length = roundsOf(competition) * competition.interval
    const start = new Date((season * length + offsetOf(competition)) * day)
    const year = start.getUTCFullYear()
    if (!competition.isCup) return `${year}-${year + 1}`
    return `${year}-${Math.floor((start.getTime() - Date.UTC(year, 0, 1)) / day / length) + 1}`
  }

  seasonStart(competition: Competition, season: number): number {
    return this.startOf(season * roundsOf(competition) * competition.interval + offsetOf(competition))
  }

  /** The season at a moment, and how many of its rounds were over. */
  over(competition: Competition, at: number): { season: number; rounds: number } {
    const { interval, spread } = competition
    const date = this.dayOf(at - longest) - offsetOf(competition) - spread
    const total = Math.floor(date / interval) + 1
    return { season: Math.floor(total / roundsOf(competition)), rounds: total % roundsOf(competition) }
  }

  /**
   * Whether the teams of a round were known at a moment. A knock-out waits for the matches before it. `round` may go on
   * into later seasons.
   */
  isDrawn(competition: Competition, season: number, round: number, at: number): boolean {
    const total = season * roundsOf(competition) + round
    return (this.drawnAt(competition, total) ?? Number.NEGATIVE_INFINITY) <= at
  }

  /** Forgets the teams of all rounds that weren't drawn yet at a moment. Gives the numbers of their matches. */
  redraw(competition: Competition, at: number): number[] {
    const { season } = this.current(competition, at)
    const length = roundsOf(competition)
    const totals = Array.from({ length }, (_, round) => season * length + round).filter(
      (total) => (this.drawnAt(competition, total) ?? at) > at,
    )
    return totals.flatMap((total) => {
      const key = `${competition.id} ${total}`
      const ids = this.rounds.get(key)?.map(({ id }) => id) ?? []
      this.rounds.delete(key)
      return ids
    })
  }

  /** The table after the first `rounds` rounds. In a cup it is the table of one group. */
  standings(competition: Competition, season: number, rounds: number, group?: number): Standing[] {
    const appearances: Appearance[] = []
    for (let round = 0; round < Math.min(rounds, tableRoundsOf(competition)); round++) {
      for (const fixture of this.wholeRound(competition, season, round)) {
        const result = fixture.group === group && this.resultOf(fixture)
        if (result) appearances.push(...appearancesOf(fixture, result.score))
      }
    }
    return tableOf(this.teamsOf(competition, season, group), appearances, this.order)
  }

  /** The teams of a league, or of one group of a cup. */
  teamsOf(competition: Competition, season: number, group?: number): readonly number[] {
    if (!competition.isCup) return competition.teamIds
    const first = this.round(competition, season, 0).filter((fixture) => fixture.group === group)
    return first.flatMap(({ homeId, awayId }) => [homeId, awayId])
  }

  /** The matches of a round. `total` counts the rounds since 1970. */
  private fixturesOf(competition: Competition, total: number): readonly Fixture[] {
    const key = `${competition.id} ${total}`
    let fixtures = this.rounds.get(key)
    if (!fixtures) {
      const season = Math.floor(total / roundsOf(competition))
      const round = total % roundsOf(competition)
      const { stage, isDecider, isIfNeeded } = stageOf(competition, round)
      const ties = competition.isCup
        ? this.cupTies(competition, season, round)
        : stage === 'league'
          ? pairs(competition.teamIds, round)
          : this.playOffTies(competition, season, round)
      const tired = stage === 'league' ? this.playedThatMorning(competition, total) : []
      fixtures = ties.flatMap((tie, place) => {
        if (!tie) return []
        const { homeId, awayId, group, firstLeg } = tie
        const dayInRound = dayOf(competition, round, place)
        const date = total * competition.interval + offsetOf(competition) + dayInRound
        const isLate = dayInRound === 0 && (tired.includes(homeId) || tired.includes(awayId))
        return {
          id: ((date - firstDay) << 15) | ((competition.id - 1) << 5) | place,
          competition,
          season,
          round,
          homeId,
          awayId,
          stage,
          group,
          isDecider,
          firstLeg,
          drawnAt: this.drawnAt(competition, total, place),
          isIfNeeded,
          startsAt: this.startOf(date) + this.slotOf(competition, date, place, isLate) * 15 * minute,
        }
      })
      this.rounds.set(key, fixtures)
    }
    return fixtures
  }

  /**
   * The teams whose last match began on the morning on which a league's round begins. They play again after midnight, so
   * that no team plays twice on one date.
   */
  private playedThatMorning(league: Competition, total: number): number[] {
    const { teamIds, interval, spread } = league
    if (spread === 1 || spread < interval) return []
    const dayBefore = total * interval + offsetOf(league) - 1
    const lastRound = (total - 1) % roundsOf(league)
    const ties = pairs(teamIds, lastRound).filter(
      (_, place) =>
        dayOf(league, lastRound, place) === spread - 1 &&
        this.slotOf(league, dayBefore, place) >= this.midnightSlot,
    )
    return ties.flatMap(({ homeId, awayId }) => [homeId, awayId])
  }

  private get midnightSlot(): number {
    return (day - this.dayStart) / (15 * minute)
  }

  /**
   * The quarter of an hour in which a match begins, counted from the start of the match day. A late match begins after
   * midnight.
   */
  private slotOf(competition: Competition, date: number, place: number, isLate = false): number {
    const midnight = this.midnightSlot
    const key = `${competition.id} ${place}`
    // Three matches begin at a time. The factor 59 spreads the competitions evenly over the day's 96 quarters.
    const slot = (competition.id * 59 + date * 31 + Math.floor(place / 3) * 37) % 96
    if (competition.isCup) return drawnSlot + (slot % (midnight - drawnSlot))
    const usual = this.topSlotsOf(date).get(key) ?? slot
    return isLate && usual < midnight ? midnight + (usual % (96 - midnight)) : usual
  }

  /**
   * The times of the top leagues' matches. They begin one after another, day and night, so that some are always
   * running.
   */
  private topSlotsOf(date: number): ReadonlyMap<string, number> {
    let slots = this.topSlots.get(date)
    if (!slots) {
      const places = this.topLeagues.flatMap((competition) => {
        const { id, teamIds, interval } = competition
        const passed = date - offsetOf(competition)
        const round = Math.floor(passed / interval) % roundsOf(competition)
        return Array.from({ length: teamIds.length / 2 }, (_, place) => ({ id, place })).filter(
          ({ place }) => dayOf(competition, round, place) === passed % interval,
        )
      })
      places.sort((a, b) => a.place - b.place || a.id - b.id)
      slots = new Map(
        places.map(({ id, place }, index) => [
          `${id} ${place}`,
          (Math.floor((index * 96) / places.length) + date * 31) % 96,
        ]),
      )
      this.topSlots.set(date, slots)
    }
    return slots
  }

  /** When the teams of a knock-out round become known. Other rounds have no such time. */
  private drawnAt(competition: Competition, total: number, place = competition.spread - 1) {
    const { interval, spread } = competition
    const { waitsFor } = stageOf(competition, total % roundsOf(competition))
    if (!waitsFor) return undefined
    // A match in a series waits only for the earlier ones of its own series. They are on the same day of each round.
    const lastDay = waitsFor === 'series' ? place % spread : spread - 1
    const back = waitsFor === 'series' ? 1 : waitsFor
    return this.startOf((total - back) * interval + offsetOf(competition) + lastDay + 1) + longest
  }

  /** The series in a stage of the play-offs. */
  series(league: Competition, season: number, stage: PlayOffStage): Series[] {
    return this.wholeSeries(league, season, stage).map(({ fixtures }) => {
      const known = this.asKnown(fixtures)
      return { teamIds: [known[0]!.homeId, known[0]!.awayId], fixtures: known }
    })
  }

  /** The series with their matches before match number `end`. */
  private wholeSeries(
    league: Competition,
    season: number,
    stage: PlayOffStage,
    end = seriesLength,
  ): Series[] {
    const first = tableRoundsOf(league) + stagesOf(league).indexOf(stage) * (seriesLength + 1) + 1
    const matches = Array.from({ length: end }, (_, match) =>
      this.wholeRound(league, season, first + match),
    ).flat()
    return this.wholeRound(league, season, first).map(({ id, homeId, awayId }) => ({
      teamIds: [homeId, awayId],
      fixtures: matches.filter((fixture) => placeInRound(fixture) === placeInRound({ id })),
    }))
  }

  /** The matches in a round of the play-offs. A match that isn't needed is undefined. */
  private playOffTies(league: Competition, season: number, round: number): (Tie | undefined)[] {
    const { stage, match } = playOffRound(league, round - tableRoundsOf(league))
    if (match < 0) return []
    if (match > 0) {
      return this.wholeSeries(league, season, stage, match).map((series) => {
        const [better, other] = series.teamIds
        if (isWon(this.winsOf(series))) return undefined
        return isHomeOfBetter[match] ? { homeId: better, awayId: other } : { homeId: other, awayId: better }
      })
    }
    const table = this.standings(league, season, tableRoundsOf(league))
    const placeIn = (teamId: number) => table.findIndex((row) => row.teamId === teamId)
    const stages = stagesOf(league)
    const before = stages[stages.indexOf(stage) - 1]
    const teamIds = before
      ? this.wholeSeries(league, season, before).map((series) => {
          const [better, other] = this.winsOf(series)
          return series.teamIds[other > better ? 1 : 0]
        })
      : seeds(league, table)
    return Array.from({ length: teamIds.length / 2 }, (_, index) => {
      const [first, second] = [teamIds[index * 2]!, teamIds[index * 2 + 1]!]
      const isInOrder = placeIn(first) < placeIn(second)
      return isInOrder ? { homeId: first, awayId: second } : { homeId: second, awayId: first }
    })
  }

  private winsOf({ teamIds, fixtures }: Series): Pair {
    const winners = fixtures.map((fixture) => this.resultOf(fixture)?.winnerId)
    return pairOf((side) => winners.filter((id) => id === teamIds[side]).length)
  }

  private cupTies(cup: Competition, season: number, round: number): Tie[] {
    const { stage, isSecondLeg } = stageOf(cup, round)
    if (stage === 'group') {
      return [0, 1, 2, 3].flatMap((group) =>
        pairs(cup.teamIds.slice(group * 4, group * 4 + 4), round).map((tie) => ({ ...tie, group })),
      )
    }
    if (isSecondLeg) {
      return this.wholeRound(cup, season, round - 1).map((firstLeg) => ({
        homeId: firstLeg.awayId,
        awayId: firstLeg.homeId,
        firstLeg,
      }))
    }
    const teamIds =
      stage === 'quarter'
        ? this.groupWinners(cup, season)
        : this.wholeRound(cup, season, round - 1).map(
            (fixture) => this.resultOf(fixture)?.winnerId ?? fixture.homeId,
          )
    return Array.from({ length: teamIds.length / 2 }, (_, index) => ({
      homeId: teamIds[index * 2]!,
      awayId: teamIds[index * 2 + 1]!,
    }))
  }

  /**
   * The teams that reach the knock-out, in the order in which they meet. Each group's winner plays the second of
   * another group.
   */
  private groupWinners(cup: Competition, season: number): number[] {
    const tables = [0, 1, 2, 3].map((group) => this.standings(cup, season, groupRounds, group))
    const at = (group: number, place: number) => tables[group]![place]!.teamId
    return [at(0, 0), at(1, 1), at(2, 0), at(3, 1), at(1, 0), at(0, 1), at(3, 0), at(2, 1)]
  }
}

/** Match numbers count their days from this one, which keeps them short. */
const firstDay = Date.UTC(2020, 0, 1) / day

/**
 * Cup matches begin only after this many quarters of the match day. By then a round is drawn, even if the last one was
 * played the day before.
 */
const drawnSlot = 24

/**
 * On which day of its round a match is played, from 0. In a league these days change with each round, just as the teams
 * change their places in `pairs`. So most teams have a day off between two matches.
 */
const dayOf = (competition: Competition, round: number, place: number) =>
  (stageOf(competition, round).stage === 'league' ? place + round : place) % competition.spread

/** Shifts the rounds of each competition, so that they don't all play on the same day. */
const offsetOf = ({ id, interval }: Competition) => id % interval

const placeInRound = ({ id }: Pick<Fixture, 'id'>) => id & 31

interface Stage extends Pick<Fixture, 'stage' | 'isDecider' | 'isIfNeeded'> {
  readonly isSecondLeg?: boolean
  /**
   * What must be over before the teams are known: the round this many rounds before, or the last match of the same
   * series.
   */
  readonly waitsFor?: number | 'series'
}

function stageOf(competition: Competition, round: number): Stage {
  const { isCup, legs } = competition
  const passed = round - tableRoundsOf(competition)
  if (passed < 0) return { stage: isCup ? 'group' : 'league', isDecider: false }
  if (!isCup) {
    const { stage, match } = playOffRound(competition, passed)
    // The first four matches of a series always take place.
    return { stage, isDecider: true, isIfNeeded: match > 3, waitsFor: match > 3 ? 'series' : match + 2 }
  }
  if (passed === 2 * legs) return { stage: 'final', isDecider: true, waitsFor: 1 }
  const isSecondLeg = passed % legs === 1
  return {
    stage: passed < legs ? 'quarter' : 'semi',
    isSecondLeg,
    isDecider: legs === 1 || isSecondLeg,
    waitsFor: isSecondLeg ? 2 : 1,
  }
}
