import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What became of a plan, or of one pick in it. */
export enum PeriodResultType {
  lose = 1,
  win = 2,
  draw = 3,
}

export namespace PeriodResultType {
  /** Nothing until it is settled. */
  export const of = enumLookup<PeriodResultType>(PeriodResultType)
}
