import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The result of a prediction. */
export enum ResultType {
  lose = 1,
  win = 2,
  draw = 3,
  /** Half of the stake is won or lost, because the line and the result are a quarter apart. */
  winHalf = 4,
  loseHalf = 5,
}

export namespace ResultType {
  /** Returns undefined until the result is known. */
  export const of = enumLookup<ResultType>(ResultType)
}
