import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What is written about a match. */
export enum MatchInformationTabType {
  prospect = 1,
  plan = 2,
  guess = 3,
  forum = 4,
}

export namespace MatchInformationTabType {
  export const of = enumLookup<MatchInformationTabType>(MatchInformationTabType)
}
