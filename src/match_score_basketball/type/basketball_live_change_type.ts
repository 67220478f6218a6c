/** What a change did to a match. */
export enum BasketballLiveChangeType {
  homeScore = 'homeScore',
  awayScore = 'awayScore',
  /** Nothing that anybody is alerted to. */
  something = 'something',
}
