import type { OddsType } from '#/pages/type/odds_type.ts'

/** The odds for one kind of bet on a match. */
export interface OddsModel {
  readonly oddsType: OddsType
  /** The line: the goals or points that one team gives, or the total of both teams. */
  readonly handicap?: number
  /** The odds for the home team, or for a total over the line. */
  readonly firstOdds?: number
  readonly drawOdds?: number
  /** The odds for the away team, or for a total under the line. */
  readonly secondOdds?: number
  /** The bookmaker takes no more bets. */
  readonly isClosed?: boolean
  /** The odds come from the sports lottery and include a handicap. */
  readonly isJc?: boolean
  /** The odds come from the lottery on single matches. */
  readonly isBd?: boolean
}

export interface ScheduleOddsModel {
  readonly scheduleId: number
  readonly companyId: number
  /** The order depends on the source, so find an entry by its type. */
  readonly oddsList: readonly OddsModel[]
}

export interface OddsCompanyModel {
  readonly id: number
  readonly name: string
}

/** A line, and the matches that have it. */
export interface OddsFilterModel {
  /** Absent for the matches on which no bets are taken. */
  readonly value?: number
  readonly scheduleIds: readonly number[]
}

export interface OddsFilterListModel {
  readonly letGoalList: readonly OddsFilterModel[]
  readonly overUnderList: readonly OddsFilterModel[]
}
