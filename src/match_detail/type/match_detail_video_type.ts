import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What runs under the bar of a match page. */
export enum MatchDetailVideoType {
  animate = 1,
  live = 2,
}

export namespace MatchDetailVideoType {
  export const of = enumLookup<MatchDetailVideoType>(MatchDetailVideoType)
}
