/*
 * Numbers the tabs from 0 and merges a lookup, `of`, into the enum, so that it sits beside the
 * members.
 */
import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The tabs of the basketball match page. */
export enum BasketballMatchDetailTabType {
  live = 0,
  statistic = 1,
  analysis = 2,
  odds = 3,
  guess = 4,
  information = 5,
  cat = 6,
  vip = 7,
  chat = 8,
}

export namespace BasketballMatchDetailTabType {
  export const of = enumLookup<BasketballMatchDetailTabType>(BasketballMatchDetailTabType)
}
