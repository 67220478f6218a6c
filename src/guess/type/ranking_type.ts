/** The rankings of predictors. */
export enum RankingType {
  winRateWeek = 1,
  winRateMonth = 2,
  winRateSeason = 3,
  seriesWin = 5,
  /** By how often other users have paid to see the predictions. */
  popularity = 6,
}
