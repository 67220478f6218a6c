/*
 * Numbers the rankings and keeps their strict lookup under the same name.
 */
import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** The rankings of authors. */
export enum ForumRankType {
  popular = 1,
  football = 2,
  basketball = 3,
}

export namespace ForumRankType {
  export const of = strictEnumLookup<ForumRankType>('rank', ForumRankType)
}
