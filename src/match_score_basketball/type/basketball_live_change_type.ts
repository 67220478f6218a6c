/** What has changed in a match. */
export enum BasketballLiveChangeType {
  homeScore = 'homeScore',
  awayScore = 'awayScore',
  /** Any other change. The user gets no alert for it. */
  something = 'something',
}
