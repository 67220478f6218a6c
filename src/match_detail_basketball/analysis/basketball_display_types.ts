/** Which of the lottery's odds are shown. */
export enum BasketballJcOddsDisplayType {
  regular = 0,
  /** The odds on the difference in points. */
  scoreGap = 1,
}

/** The kind of line that the earlier matches share with this match. */
export enum BasketballSameHistoryTrendType {
  letGoal = 0,
  total = 1,
}
