import { keepSame } from '#/match_detail/live/keep_same.ts'
import { markOdds, type OddsModel, toOddsModel } from '#/match_detail/live/live_odds.ts'
import type {
  VqOddsRecords,
  VqOddsRecords_VqOddsKind,
  VqOddsRecords_VqOddsOneRecord,
  VqOddsRecords_VqOddsType,
} from '#/match_detail_football/protos/live_pb.ts'

/** The bookmakers of the live tab. The numbers are stored and also used in the replies, so they must not change. */
export enum FootballEventOddsCompanyType {
  sb = 0,
  bet365 = 1,
}

export namespace FootballEventOddsCompanyType {
  /** The number of the bookmaker on all other pages. */
  export const companyId = (type: FootballEventOddsCompanyType): number =>
    type === FootballEventOddsCompanyType.sb ? 3 : 8
}

/**
 * The part of the match that the odds are on. The numbers are stored and also used in the replies, so they must not
 * change.
 */
export enum FootballMatchPeriodType {
  full = 0,
  half = 1,
}

/** A bookmaker's odds between two changes of the line. */
export interface EventOddsModel {
  readonly oddsId: number
  /** The minute as a text. */
  readonly endPlayTime: string
  /** Goals. In odds on corners, the number of corners. */
  readonly homeScore: number
  readonly awayScore: number
  readonly isClosed: boolean
  readonly firstOdds: OddsModel
  readonly runOdds: OddsModel
}

const noPrices = { home: 0, draw: 0, away: 0 }

export const toEventOddsModel = (record: VqOddsRecords_VqOddsOneRecord): EventOddsModel => ({
  oddsId: record.oddsId,
  endPlayTime: record.endPlayTime,
  homeScore: record.homeScore,
  awayScore: record.awayScore,
  isClosed: record.isClosed,
  firstOdds: toOddsModel(record.firstOdds ?? noPrices),
  runOdds: toOddsModel(record.runOdds ?? noPrices),
})

interface Choice {
  readonly kind: VqOddsRecords_VqOddsKind
  readonly type: VqOddsRecords_VqOddsType
  readonly company: FootballEventOddsCompanyType
  readonly period: FootballMatchPeriodType
}

/** The chosen odds, the newest first. Changes since `before` are marked. Unchanged rows stay the same objects. */
export function combineOdds(
  { odds }: VqOddsRecords,
  { kind, type, company, period }: Choice,
  before: readonly EventOddsModel[],
): readonly EventOddsModel[] {
  const ofCompany = odds.find((it) => it.oddsKind === kind && +it.company === company)
  const list = ofCompany?.oddsList.find((it) => +it.kind === period && it.type === type)
  const rows = (list?.records ?? []).map(toEventOddsModel).map((row, index) => {
    const last = before[index]?.oddsId === row.oddsId ? before[index] : undefined
    return {
      ...row,
      firstOdds: markOdds(row.firstOdds, last?.firstOdds),
      runOdds: markOdds(row.runOdds, last?.runOdds),
    }
  })
  // New rows come on top and move the others down. Counted from the end, each old row keeps its place.
  return rows.map((row, index) => keepSame(before.at(index - rows.length), row))
}
