import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The features that the links on the home tab 广场 open. */
export enum PiazzaItemEntranceType {
  plan = 1,
  prospect = 2,
  linchange = 3,
  guess = 4,
  aiPredict = 5,
  forum = 6,
}

export namespace PiazzaItemEntranceType {
  export const of = enumLookup<PiazzaItemEntranceType>(PiazzaItemEntranceType)
}
