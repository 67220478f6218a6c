/** What a change did to a match. */
export enum FootballLiveChangeType {
  homeScore = 'homeScore',
  awayScore = 'awayScore',
  homeRedCard = 'homeRedCard',
  awayRedCard = 'awayRedCard',
  /** Nothing that anybody is alerted to. */
  something = 'something',
}
