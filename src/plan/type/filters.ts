/** The filters of the recommended plans. */
export enum RecommendFilter {
  recommend = 1,
  winRate = 2,
  continuousRed = 3,
  lastChance = 4,
}

export enum RankFilter {
  profit = 1,
  straightWin = 2,
}

export enum PlanBoughtFilter {
  all = 0,
  notComplete = 1,
  complete = 2,
}
