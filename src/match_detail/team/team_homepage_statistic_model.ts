/** The servers' numbers for the matches that a row counts. */
export enum TeamHomepageStatisticType {
  total,
  home,
  away,
}

/** A team's record in a season: in all matches, at home or away. The fields with "Scale" are percentages. */
export interface TeamHomepageStatisticModel {
  readonly type: TeamHomepageStatisticType
  readonly total: number
  readonly win: number
  readonly loss: number
  readonly draw: number
  readonly winScale: number
  /** Matches in which the team beat the handicap. */
  readonly panKouWin: number
  readonly panKouWinScale: number
  /** Matches with more goals or points than the line. */
  readonly over: number
  readonly overScale: number
}
