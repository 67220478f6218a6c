import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The result of a plan, or of one pick in it. */
export enum PeriodResultType {
  lose = 1,
  win = 2,
  draw = 3,
}

export namespace PeriodResultType {
  /** Returns undefined until the result is known. */
  export const of = enumLookup<PeriodResultType>(PeriodResultType)
}
