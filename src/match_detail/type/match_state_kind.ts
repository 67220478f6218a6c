import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The part of a match that a score, a result or a line is about. */
export enum MatchStateKind {
  full = 0,
  half = 1,
  /** Only in basketball. */
  quarter1 = 2,
}

export namespace MatchStateKind {
  export const of = enumLookup<MatchStateKind>(MatchStateKind)
}
