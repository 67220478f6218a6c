import type { OddsType } from '#/pages/type/odds_type.ts'

/** One kind of bet on one match. */
export interface OddsModel {
  readonly oddsType: OddsType
  /** The line: goals or points that one side gives, or that both make together. */
  readonly handicap?: number
  /** On the home side, or on more than the line. */
  readonly firstOdds?: number
  readonly drawOdds?: number
  /** On the away side, or on less than the line. */
  readonly secondOdds?: number
  /** The bookmaker takes no more bets. */
  readonly isClosed?: boolean
  /** From the sports lottery, with a handicap. */
  readonly isJc?: boolean
  /** From the single-match lottery. */
  readonly isBd?: boolean
}

export interface ScheduleOddsModel {
  readonly scheduleId: number
  readonly companyId: number
  /** In the order of its source: find one by its type. */
  readonly oddsList: readonly OddsModel[]
}

export interface OddsCompanyModel {
  readonly id: number
  readonly name: string
}

/** The matches that have one line. */
export interface OddsFilterModel {
  /** Absent for the matches on which no bets are taken. */
  readonly value?: number
  readonly scheduleIds: readonly number[]
}

export interface OddsFilterListModel {
  readonly letGoalList: readonly OddsFilterModel[]
  readonly overUnderList: readonly OddsFilterModel[]
}
