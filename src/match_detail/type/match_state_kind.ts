import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** How much of a match a score, a result or a line is about. */
export enum MatchStateKind {
  full = 0,
  half = 1,
  /** In basketball only. */
  quarter1 = 2,
}

export namespace MatchStateKind {
  export const of = enumLookup<MatchStateKind>(MatchStateKind)
}
