import { type Person, planners } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import type { Clock } from '../clock.ts'
import { isOver, type MatchPick, outcomeOf, PickKind } from '../forum/picks.ts'
import { offerOn } from '../guess/prediction.ts'
import { type Season, type Subject, subjectOf } from '../posts/match_articles.ts'
import { day, type Fixture, hour, minute } from '../season/calendar.ts'
import { LotteryGame } from '../season/lottery.ts'
import { lotteryOdds } from '../season/odds.ts'
import { between, chance } from '../season/random.ts'

/** A plan has at most this many stages. */
export const stageCount = 3
export const planPrice = 15

/** Each planner begins a plan every day. Their record counts the plans of this many days. */
const remembered = 30
const perDay = 16
/** Plans are numbered from this day on. */
const firstDate = Math.floor(Date.parse('2025-01-01T00:00Z') / day)

/**
 * Planners who do something special, by their places among the planners. The hostile one writes texts that the app must
 * survive.
 */
const Planner = { secondLine: 1, hostile: 3, lottery: 6, basketball: 10 } as const

/**
 * A picked match begins at least this long after its stage came out, and at most this long. So it is over before the
 * next stage.
 */
const earliest = 3 * hour
const latest = 18 * hour

export interface Stage {
  /** Counts the stages from 1. */
  readonly number: number
  readonly publishedAt: number
  readonly pick: MatchPick
  /** A second choice on the same match. The stage is also won if this one comes true. */
  readonly second?: number
  readonly hasOdds: boolean
  readonly isReasonHostile: boolean
}

export type StageOutcome = 'won' | 'lost' | 'even'

/** One plan of a planner. It goes on, stage by stage, until a pick comes true. */
export interface PlanPeriod {
  readonly id: number
  readonly number: number
  readonly planner: Person
  readonly publishedAt: number
}

export interface PeriodState {
  /** "waiting" until the next stage comes out, "red" once a pick came true, "black" if none did. */
  readonly phase: 'running' | 'waiting' | 'red' | 'black'
  /** The stages that have come out. */
  readonly stages: readonly { readonly stage: Stage; readonly outcome: StageOutcome | undefined }[]
}

export const isRunning = ({ phase }: PeriodState): boolean => phase === 'running' || phase === 'waiting'

/** All plans that planners sell. They follow from the season. */
export class Plans {
  private readonly clock: Clock
  private readonly season: Season
  private readonly stages = new Map<number, Stage>()
  private readonly matches = new Map<string, readonly Fixture[]>()

  constructor(clock: Clock, season: Season) {
    this.clock = clock
    this.season = season
  }

  /** The plans of the last days, the newest first. */
  get all(): PlanPeriod[] {
    return this.begunWithin(remembered)
  }

  find(id: number): PlanPeriod | undefined {
    const date = Math.floor(id / perDay) + firstDate
    return date <= this.today && date >= firstDate && planners[id % perDay] ? this.period(id) : undefined
  }

  /** The state of a plan. The next stage stays unknown until it comes out. */
  stateOf({ id }: PlanPeriod, now = this.clock.now): PeriodState {
    const out: { stage: Stage; outcome: StageOutcome | undefined }[] = []
    for (let number = 1; number <= stageCount; number++) {
      if (this.publishedAt(id, number) > now) return { phase: 'waiting', stages: out }
      const stage = this.stage(id, number)
      const outcome = this.outcomeOf(stage, now)
      out.push({ stage, outcome })
      if (!outcome) return { phase: 'running', stages: out }
      if (outcome === 'won') return { phase: 'red', stages: out }
    }
    return { phase: 'black', stages: out }
  }

  /**
   * A plan that a user could buy at this time, for their purchase history. A recent purchase is a plan that still runs,
   * if there is one.
   */
  soldAt(at: number, luck: number): PlanPeriod {
    const date = this.season.football.calendar.dayOf(at - hour * 2)
    const ids = planners.map((_, index) => (date - firstDate) * perDay + ((index + luck) % planners.length))
    const runs = (id: number, time: number) => isRunning(this.stateOf(this.period(id), time))
    const isLately = this.today - date < stageCount
    const id =
      (isLately ? ids.find((it) => runs(it, at) && runs(it, this.clock.now)) : undefined) ??
      ids.find((it) => runs(it, at)) ??
      ids[0]!
    return this.period(id)
  }

  private outcomeOf({ pick, second }: Stage, now: number): StageOutcome | undefined {
    const outcome = outcomeOf(this.season, pick, now)
    if (outcome === 'lost' && second !== undefined)
      return outcomeOf(this.season, { ...pick, option: second }, now)
    // A match that isn't played to its end decides nothing, and the next stage follows.
    return outcome ?? (isOver(this.season, pick, now) ? 'even' : undefined)
  }

  /** The plans that began in the last `days` days, the newest first. */
  private begunWithin(days: number): PlanPeriod[] {
    const dates = Array.from({ length: days }, (_, back) => this.today - back).filter(
      (date) => date >= firstDate,
    )
    return dates
      .flatMap((date) => planners.map((_, index) => this.period((date - firstDate) * perDay + index)))
      .filter(({ publishedAt }) => publishedAt <= this.clock.now)
  }

  private get today(): number {
    return this.season.football.calendar.dayOf(this.clock.now)
  }

  private period(id: number): PlanPeriod {
    return {
      id,
      number: Math.floor(id / perDay) + 1,
      planner: planners[id % perDay]!,
      publishedAt: this.publishedAt(id, 1),
    }
  }

  /** When a stage comes out. One comes out each day. */
  private publishedAt(id: number, number: number): number {
    const date = Math.floor(id / perDay) + firstDate + number - 1
    return this.season.football.calendar.startOf(date) + between(0, 90, 203, id, number) * minute
  }

  private stage(id: number, number: number): Stage {
    const key = id * 4 + number
    const known = this.stages.get(key)
    if (known) return known
    const index = id % perDay
    const code: SportCode = index === Planner.basketball || chance(201, key) < 0.15 ? 2 : 1
    const isOfLottery = code === 1 && (index === Planner.lottery || index === Planner.secondLine)
    const matches = this.matchesOf(code, Math.floor(id / perDay) + firstDate + number - 1, isOfLottery)
    const match = matches[between(0, matches.length - 1, 202, key)]!
    const publishedAt = this.publishedAt(id, number)
    const subject = subjectOf(code, match)
    const pick = isOfLottery
      ? this.lotteryPick(subject, publishedAt, index === Planner.secondLine, key)
      : this.plainPick(subject, publishedAt, key)
    const stage = {
      number,
      publishedAt,
      pick,
      second: isOfLottery && chance(205, key) < 0.5 ? (pick.option + 1) % 3 : undefined,
      hasOdds: chance(207, key) < 0.8,
      isReasonHostile: index === Planner.hostile,
    }
    this.stages.set(key, stage)
    return stage
  }

  private plainPick(subject: Subject, at: number, seed: number): MatchPick {
    const kind = between(PickKind.handicap, PickKind.total, 204, seed) as 1 | 2
    const market = offerOn(subject.code, subject.match, at)[kind]
    return { subject, kind, line: market.line ?? 0, option: between(0, 1, 206, seed), markets: [market] }
  }

  private lotteryPick(subject: Subject, at: number, isSecondLine: boolean, seed: number): MatchPick {
    const { result, handicap } = lotteryOdds(subject.match, at)
    const { line = 0 } = isSecondLine ? handicap : result
    const option = between(0, 2, 206, seed)
    return { subject, kind: PickKind.lottery, line, option, markets: [result, handicap] }
  }

  private matchesOf(code: SportCode, date: number, isOfLottery: boolean): readonly Fixture[] {
    const key = `${code} ${date} ${isOfLottery}`
    const known = this.matches.get(key)
    if (known) return known
    const { football, basketball } = this.season
    const start = football.calendar.startOf(date)
    const { calendar, lottery } = code === 2 ? basketball : football
    const leagues = calendar.competitions.filter(({ isHot, isCup }) => isHot && !isCup)
    const found = calendar
      .between(start + earliest, start + latest, leagues)
      .filter(({ drawnAt }) => drawnAt === undefined)
      .filter((match) => !isOfLottery || lottery.numberOf(match, LotteryGame.sports))
    this.matches.set(key, found)
    return found
  }
}
