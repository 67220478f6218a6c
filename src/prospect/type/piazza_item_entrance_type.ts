import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The feature that an entrance of the home tab leads to. */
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
