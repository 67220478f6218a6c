/** The servers' numbers of the venues. */
export enum TeamHomepageStatisticType {
  total,
  home,
  away,
}

/** How a team did in a season, at one kind of venue or at all. Its shares are percentages. */
export interface TeamHomepageStatisticModel {
  readonly type: TeamHomepageStatisticType
  readonly total: number
  readonly win: number
  readonly loss: number
  readonly draw: number
  readonly winScale: number
  /** Wins with the handicap. */
  readonly panKouWin: number
  readonly panKouWinScale: number
  /** Matches with more goals or points than the line. */
  readonly over: number
  readonly overScale: number
}
