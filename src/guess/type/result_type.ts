import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What became of a prediction. */
export enum ResultType {
  lose = 1,
  win = 2,
  draw = 3,
  /** The line lay a quarter beside the result. */
  winHalf = 4,
  loseHalf = 5,
}

export namespace ResultType {
  /** Nothing until it is settled. */
  export const of = enumLookup<ResultType>(ResultType)
}
