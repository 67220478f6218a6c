/** The prices that the list of odds on the winner shows of each bookmaker. */
export enum OpOddsFilterType {
  all = 0,
  first = 1,
  live = 2,
}

/** The column that orders the list, and which way. */
export enum OpOddsSortType {
  homeUp = 'homeUp',
  homeDown = 'homeDown',
  drawUp = 'drawUp',
  drawDown = 'drawDown',
  awayUp = 'awayUp',
  awayDown = 'awayDown',
}
