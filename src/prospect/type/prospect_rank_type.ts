/** The rankings of authors. */
export enum ProspectRankType {
  popular = 1,
  straightWin = 2,
  hit = 3,
  profit = 4,
  redGuest = 5,
}
