/** Which prices of each bookmaker the list of odds on the winner shows. */
export enum OpOddsFilterType {
  all = 0,
  first = 1,
  live = 2,
}

/** The column by which the list is sorted, and the direction. */
export enum OpOddsSortType {
  homeUp = 'homeUp',
  homeDown = 'homeDown',
  drawUp = 'drawUp',
  drawDown = 'drawDown',
  awayUp = 'awayUp',
  awayDown = 'awayDown',
}
