/** What has changed in a match. */
export enum FootballLiveChangeType {
  homeScore = 'homeScore',
  awayScore = 'awayScore',
  homeRedCard = 'homeRedCard',
  awayRedCard = 'awayRedCard',
  /** Any other change. The user gets no alert for it. */
  something = 'something',
}
