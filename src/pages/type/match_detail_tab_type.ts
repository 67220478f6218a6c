import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The tabs of the football match page. */
export enum MatchDetailTabType {
  live = 1,
  analysis = 2,
  odds = 3,
  guess = 4,
  information = 5,
  cat = 6,
  vip = 7,
  chat = 8,
  lineup = 9,
}

export namespace MatchDetailTabType {
  export const of = enumLookup<MatchDetailTabType>(MatchDetailTabType)
}
