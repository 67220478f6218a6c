/** The subject of a feedback. */
export enum FeedbackType {
  prospect = 2,
  score = 1,
  prediction = 4,
  recharge = 3,
  ad = 6,
  other = 0,
}
