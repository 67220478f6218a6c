import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** How much of a match a result or a line is about. */
export enum MatchStateKind {
  full = 0,
  half = 1,
}

export namespace MatchStateKind {
  export const of = enumLookup<MatchStateKind>(MatchStateKind)
}
