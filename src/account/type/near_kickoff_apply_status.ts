import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The state of an author's application to publish shortly before kick-off. */
export enum NearKickoffApplyStatus {
  notApplied = 1,
  applying = 2,
  approved = 3,
}

export namespace NearKickoffApplyStatus {
  export const of = enumLookup<NearKickoffApplyStatus>(NearKickoffApplyStatus)
}
