import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

/** What a plan is for the user. */
export enum PlanStatusType {
  /** He hasn't bought it. */
  locked = 1,
  unlocked = 2,
  /** The next stage is not published yet. */
  comingSoon = 3,
  /** It ended without a win. */
  notHitThisPeriod = 4,
  ended = 5,
}

export namespace PlanStatusType {
  export const of = strictEnumLookup<PlanStatusType>('plan status', PlanStatusType)
}
