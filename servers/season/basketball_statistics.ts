/*
 * Turns a list of deeds into rows that compare the two sides. For each side, its own deeds are
 * tallied, and the biggest lead and the latest period's fouls are added. Each entry of `table`
 * then picks one figure, which is formatted as text for display.
 */
import { type Shots, type Tally, tally } from './basketball_course.ts'
import type { Deed } from './basketball_game.ts'
import type { Names } from './names.ts'

interface Figures extends Tally {
  readonly lead: number
  /** The fouls of the last period alone, since a team may have only so many in a period. */
  readonly periodFouls: number
}

/**
 * The order of the entries is the order of the rows. `satisfies` keeps the exact keys, from which
 * `StatisticKind` is derived.
 */
const table = {
  timeouts: [['暂停', '暫停', 'Time-outs'], (it) => it.timeouts],
  periodFouls: [['本节犯规', '本節犯規', 'Period fouls'], (it) => it.periodFouls],
  shots: [['投篮', '投籃', 'Field goals'], (it) => it.field],
  threes: [['三分', '三分', 'Three-pointers'], (it) => it.threes],
  freeThrows: [['罚球', '罰球', 'Free throws'], (it) => it.freeThrows],
  rebounds: [['篮板', '籃板', 'Rebounds'], (it) => it.attackRebounds + it.defenceRebounds],
  assists: [['助攻', '助攻', 'Assists'], (it) => it.assists],
  steals: [['抢断', '搶斷', 'Steals'], (it) => it.steals],
  blocks: [['盖帽', '蓋帽', 'Blocks'], (it) => it.blocks],
  fouls: [['犯规', '犯規', 'Fouls'], (it) => it.fouls],
  turnovers: [['失误', '失誤', 'Turnovers'], (it) => it.turnovers],
  inside: [['内线得分', '內線得分', 'Points inside'], (it) => it.inside],
  lead: [['最大领先', '最大領先', 'Biggest lead'], (it) => it.lead],
} satisfies Record<string, [Names, (figures: Figures) => number | Shots]>

export type StatisticKind = keyof typeof table

export interface Statistic {
  readonly kind: StatisticKind
  readonly name: Names
  readonly home: StatisticValue
  readonly away: StatisticValue
}

interface StatisticValue {
  readonly value: number
  readonly text: string
  /** For shots, how many of them went in. */
  readonly share?: string
}

function figures(deeds: readonly Deed[], isHome: boolean): Figures {
  // Deeds of neither side, such as 'begin', have no `isHome` and drop out here.
  const own = deeds.filter((deed) => deed.isHome === isHome)
  // Taken from both sides' deeds, which must be in order of time. A side without a foul in the
  // newest period thus gets 0.
  const last = deeds.at(-1)?.period
  // The lead looks at the score after every deed. With 2-0, 2-5 and 7-5, home gets 2 and away 3. A
  // side that was never ahead gets 0.
  return {
    ...tally(own),
    lead: Math.max(0, ...deeds.map(({ score: [home, away] }) => (isHome ? home - away : away - home))),
    periodFouls: own.filter(({ kind, period }) => kind === 'foul' && period === last).length,
  }
}

function told(figure: number | Shots): StatisticValue {
  if (typeof figure === 'number') return { value: figure, text: String(figure) }
  const { made, tried } = figure
  // Without any tries, dividing by 1 gives "0%" instead of "NaN%". 3 of 7 gives "3/7" and "43%".
  return { value: made, text: `${made}/${tried}`, share: `${Math.round((100 * made) / (tried || 1))}%` }
}

/** The figures of both sides in a match or in a part of it. */
export function basketballStatistics(deeds: readonly Deed[]): Statistic[] {
  const [home, away] = [figures(deeds, true), figures(deeds, false)]
  return Object.entries(table).map(([kind, [name, of]]) => ({
    kind: kind as StatisticKind,
    name,
    home: told(of(home)),
    away: told(of(away)),
  }))
}
