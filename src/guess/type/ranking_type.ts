/** What predictors are ranked by. */
export enum RankingType {
  winRateWeek = 1,
  winRateMonth = 2,
  winRateSeason = 3,
  seriesWin = 5,
  /** How often others have paid to see their predictions. */
  popularity = 6,
}
