/*
 * Numbers the states of a promotion and keeps their lookup under the same name.
 */
import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The status of a topic's promotion. */
export enum PromoteStatusType {
  unpromoted = -1,
  /**
   * As this is 0, compare a status with undefined rather than testing its truthiness.
   */
  waitingForReview = 0,
  pass = 1,
  reject = 2,
  cancel = 3,
  inQueue = 4,
  promoteEnd = 5,
}

export namespace PromoteStatusType {
  export const of = enumLookup<PromoteStatusType>(PromoteStatusType)
}
