import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** What a pick on a match is about. */
export enum PlayType {
  /** The handicap. */
  rq = 1,
  /** The points or goals in all. */
  dx = 2,
  /** The result, at the lottery's handicap. */
  jc = 3,
}

export namespace PlayType {
  export const of = strictEnumLookup<PlayType>('play type', PlayType)
}
