import { enumLookup, strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

export enum FootballMatchStatus {
  postpone = -14,
  interrupt = -13,
  cut = -12,
  pending = -11,
  cancel = -10,
  end = -1,
  notStarted = 0,
  firstHalf = 1,
  half = 2,
  secondHalf = 3,
  overTime = 4,
  penalty = 5,
}

const secondCodeOfCancel = -99

export namespace FootballMatchStatus {
  const find = strictEnumLookup<FootballMatchStatus>('football match status', FootballMatchStatus)

  export const of = (code: number): FootballMatchStatus =>
    code === secondCodeOfCancel ? FootballMatchStatus.cancel : find(code)

  const findOrNull = enumLookup<FootballMatchStatus>(FootballMatchStatus)

  /** Returns `undefined` if this version doesn't know the status. */
  export const ofOrNull = (code: number | undefined): FootballMatchStatus | undefined =>
    code === secondCodeOfCancel ? FootballMatchStatus.cancel : findOrNull(code)
}
