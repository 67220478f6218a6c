/**
 * Numbers the goal sounds from 1, so no member is falsy.
 */
export enum GoalSoundType {
  viWell = 1,
  beisi = 2,
  dudu = 3,
}
