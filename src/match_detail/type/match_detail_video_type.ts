import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What a match page shows below its bar. */
export enum MatchDetailVideoType {
  animate = 1,
  live = 2,
}

export namespace MatchDetailVideoType {
  export const of = enumLookup<MatchDetailVideoType>(MatchDetailVideoType)
}
