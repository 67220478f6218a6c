import { keepSame } from '#/match_detail/live/keep_same.ts'
import { markOdds, type OddsModel, toOddsModel } from '#/match_detail/live/live_odds.ts'
import type {
  VqOddsRecords,
  VqOddsRecords_VqOddsKind,
  VqOddsRecords_VqOddsOneRecord,
  VqOddsRecords_VqOddsType,
} from '#/match_detail_football/protos/live_pb.ts'

/** The bookmakers of the live tab. Their numbers are stored, and those of the replies. */
export enum FootballEventOddsCompanyType {
  sb = 0,
  bet365 = 1,
}

export namespace FootballEventOddsCompanyType {
  /** By which the other pages know the bookmaker. */
  export const companyId = (type: FootballEventOddsCompanyType): number =>
    type === FootballEventOddsCompanyType.sb ? 3 : 8
}

/** What of the match the odds are on. Its numbers are stored, and those of the replies. */
export enum FootballMatchPeriodType {
  full = 0,
  half = 1,
}

/** What a bookmaker offered from one change of his line to the next. */
export interface EventOddsModel {
  readonly oddsId: number
  /** The minute as it is shown. */
  readonly endPlayTime: string
  /** Goals, or corners in odds on corners. */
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

/** The chosen odds, newest first, with marks where they have moved since `before`. Rows without news stay the same. */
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
  // A new row moves the others down: counted from the end each has its old place.
  return rows.map((row, index) => keepSame(before.at(index - rows.length), row))
}
