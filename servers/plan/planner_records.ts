import type { MessageInitShape } from '@bufbuild/protobuf'
import type { PlanUserRecordSchema } from '#/plan/protos/periods_pb.ts'
import { planners } from '../cast.ts'
import { PickKind } from '../forum/picks.ts'
import { isRunning, type PeriodState, type PlanPeriod, type Plans } from './plans.ts'

const recentCount = 10

/** The app's numbers for the kinds of records. */
const RecordType = { winRate: 1, run: 2, recent: 3, profit: 4, longestRun: 5 } as const

type Badge = MessageInitShape<typeof PlanUserRecordSchema>

interface Past {
  readonly period: PlanPeriod
  readonly state: PeriodState
}

/** A planner's record: how their earlier plans ended, and what is on sale. */
export class PlannerRecord {
  /** The plans that are over, the newest first. */
  readonly past: readonly Past[]
  readonly onSale: readonly Past[]

  constructor(all: readonly Past[]) {
    this.past = all.filter(({ state }) => !isRunning(state))
    this.onSale = all.filter(({ state }) => isRunning(state))
  }

  get recent(): readonly boolean[] {
    return this.past.slice(0, recentCount).map(({ state }) => state.phase === 'red')
  }

  get run(): number {
    const miss = this.past.findIndex(({ state }) => state.phase !== 'red')
    return miss < 0 ? this.past.length : miss
  }

  get winRate(): number {
    const { recent } = this
    return Math.round((recent.filter(Boolean).length / (recent.length || 1)) * 100)
  }

  /** The profit in percent of somebody who put the same stake on the pick of each stage. */
  get profit(): number {
    const gains = this.past
      .slice(0, recentCount)
      .flatMap(({ state }) => state.stages)
      .map(({ stage: { pick }, outcome }) => {
        if (outcome !== 'won') return outcome === 'lost' ? -1 : 0
        const market = pick.markets.find(({ line = 0 }) => line === pick.line) ?? pick.markets[0]!
        const odds = [market.home, ...(market.draw ? [market.draw] : []), market.away][pick.option]!
        return pick.kind === PickKind.lottery ? odds - 1 : odds
      })
    return Math.round((gains.reduce((sum, gain) => sum + gain, 0) / (gains.length || 1)) * 100)
  }

  get headline(): Badge {
    return {
      descType: RecordType.winRate,
      descValue: `${this.winRate}%`,
      descText: `近${this.recent.length}期红单率`,
    }
  }

  get runBadge(): Badge {
    return { descType: RecordType.run, descValue: `${this.run}期`, descText: '当前连红' }
  }

  get profitBadge(): Badge {
    return { descType: RecordType.profit, descValue: `${this.profit}%`, descText: '盈利率' }
  }

  /** The successes that deserve a mention. */
  get badges(): Badge[] {
    const { recent, run, profit, past } = this
    const won = recent.filter(Boolean).length
    let [current, longest] = [0, 0]
    for (const { state } of past) {
      current = state.phase === 'red' ? current + 1 : 0
      longest = Math.max(longest, current)
    }
    return [
      ...(run >= 2 ? [{ descType: RecordType.run, descValue: `${run}连红`, descText: '当前连红' }] : []),
      ...(won >= 6
        ? [{ descType: RecordType.recent, descValue: `近${recent.length}中${won}`, descText: '近期战绩' }]
        : []),
      ...(profit > 0 ? [this.profitBadge] : []),
      ...(longest > run
        ? [{ descType: RecordType.longestRun, descValue: `${longest}连红`, descText: '历史连红' }]
        : []),
    ]
  }

  /** How many of the planner's plans came to this stage, and how many were won there. */
  stageBadges(number: number): Badge[] {
    const reached = this.past.flatMap(({ state }) =>
      state.stages.filter(({ stage }) => stage.number === number),
    )
    const won = reached.filter(({ outcome }) => outcome === 'won').length
    return reached.length > 0 ? [{ descValue: `本阶段${reached.length}中${won}` }] : []
  }
}

/** The records of all planners. Each reply makes its own. */
export class PlannerRecords {
  private readonly byPlanner = new Map<number, PlannerRecord>()

  constructor(plans: Plans) {
    const all = plans.all.map((period) => ({ period, state: plans.stateOf(period) }))
    for (const { userId } of planners)
      this.byPlanner.set(
        userId,
        new PlannerRecord(all.filter(({ period }) => period.planner.userId === userId)),
      )
  }

  of(userId: number): PlannerRecord {
    return this.byPlanner.get(userId) ?? new PlannerRecord([])
  }
}
