import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** The status of a plan for the current user. */
export enum PlanStatusType {
  /** The user hasn't bought the plan. */
  locked = 1,
  unlocked = 2,
  /** The next stage isn't published yet. */
  comingSoon = 3,
  /** The plan ended without a win. */
  notHitThisPeriod = 4,
  ended = 5,
}

export namespace PlanStatusType {
  export const of = strictEnumLookup<PlanStatusType>('plan status', PlanStatusType)
}
