import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The kinds of texts about a match: articles, plans, predictions and topics of the forum. */
export enum MatchInformationTabType {
  prospect = 1,
  plan = 2,
  guess = 3,
  forum = 4,
}

export namespace MatchInformationTabType {
  export const of = enumLookup<MatchInformationTabType>(MatchInformationTabType)
}
