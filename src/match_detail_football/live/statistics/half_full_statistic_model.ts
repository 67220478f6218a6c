import type { VqAirLiveAllhalf_VqItem } from '#/match_detail_football/protos/live_pb.ts'

/** The result at half-time, then the one at the end, in the order of the numbers that replies have for them. */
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

/** How many matches have gone like this. */
export interface HalfFullStatisticModel {
  /** Nothing for a result that this version doesn't know. */
  readonly type: HalfFullStatisticType | undefined
  /** Only the home team's home matches. */
  readonly halfHome: number
  readonly allHome: number
  readonly allGuest: number
  /** Only the away team's away matches. */
  readonly halfGuest: number
}

export const toHalfFullStatisticModel = (item: VqAirLiveAllhalf_VqItem): HalfFullStatisticModel => ({
  type: types[item.type],
  halfHome: item.halfHome,
  allHome: item.allHome,
  allGuest: item.allGuest,
  halfGuest: item.halfGuest,
})
