import type { VqAirLiveAllhalf_VqItem } from '#/match_detail_football/protos/live_pb.ts'

/** The results at half-time and at the end, in the order of their numbers in the replies. */
const types = [
  'HalfWinFullWin',
  'HalfDrawFullWin',
  'HalfLossFullWin',
  'HalfWinFullDraw',
  'HalfDrawFullDraw',
  'HalfLossFullDraw',
  'HalfWinFullLoss',
  'HalfDrawFullLoss',
  'HalfLossFullLoss',
] as const

export type HalfFullStatisticType = (typeof types)[number]

/** How many matches had these results. */
export interface HalfFullStatisticModel {
  /** Undefined if this version doesn't know the result. */
  readonly type: HalfFullStatisticType | undefined
  /** Counts only the home team's home matches. */
  readonly halfHome: number
  readonly allHome: number
  readonly allGuest: number
  /** Counts only the away team's away matches. */
  readonly halfGuest: number
}

export const toHalfFullStatisticModel = (item: VqAirLiveAllhalf_VqItem): HalfFullStatisticModel => ({
  type: types[item.type],
  halfHome: item.halfHome,
  allHome: item.allHome,
  allGuest: item.allGuest,
  halfGuest: item.halfGuest,
})
