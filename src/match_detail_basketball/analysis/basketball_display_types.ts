/** Which of the lottery's odds are shown. */
export enum BasketballJcOddsDisplayType {
  regular = 0,
  /** On the difference in points. */
  scoreGap = 1,
}

/** Which line the earlier matches had too. */
export enum BasketballSameHistoryTrendType {
  letGoal = 0,
  total = 1,
}
