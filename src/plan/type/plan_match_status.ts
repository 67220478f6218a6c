import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** Whether it is known yet which match a plan is about. */
export enum PlanMatchStatus {
  haveMatch = 1,
  notHaveMatch = 2,
  matchEnd = 3,
}

export namespace PlanMatchStatus {
  export const fromValue = enumLookup<PlanMatchStatus>(PlanMatchStatus)
}
