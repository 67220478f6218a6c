import { enumLookup, strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

export enum BasketballMatchStatus {
  postpone = -5,
  cancel = -4,
  interrupt = -3,
  pending = -2,
  end = -1,
  notStarted = 0,
  first = 1,
  second = 2,
  third = 3,
  fourth = 4,
  overtime1 = 5,
  overtime2 = 6,
  overtime3 = 7,
  overtime4 = 8,
  overtime5 = 9,
  overtime6 = 10,
  halftime = 50,
}

export namespace BasketballMatchStatus {
  export const of = strictEnumLookup<BasketballMatchStatus>('basketball match status', BasketballMatchStatus)

  /** Returns `undefined` if this version doesn't know the status. */
  export const ofOrNull = enumLookup<BasketballMatchStatus>(BasketballMatchStatus)
}
