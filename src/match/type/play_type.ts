import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** What the user predicts about a match. */
export enum PlayType {
  /** The winner after a handicap. */
  rq = 1,
  /** Whether the total of goals or points is over or under a line. */
  dx = 2,
  /** The result after the sports lottery's handicap. */
  jc = 3,
}

export namespace PlayType {
  export const of = strictEnumLookup<PlayType>('play type', PlayType)
}
