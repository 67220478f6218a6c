import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { toDoubleOrNull } from '#/framework/vq/value_ext.ts'
import type { VqJsq, VqJsqInfo } from '#/match_detail_football/protos/live_pb.ts'

/** How many of the last matches count, by the number that the replies have for it. */
export enum GoalMissType {
  last30 = 0,
  last50 = 1,
}

const typeOf = enumLookup<GoalMissType>(GoalMissType)

/** Of the goals that a team scores or concedes, the shares that fall into one period. */
export interface GoalMissInfo {
  readonly goalRate: string
  readonly missRate: string
  /** Than the other team's. */
  readonly isGoalHigher: boolean
  readonly isMissHigher: boolean
}

export interface GoalMiss {
  readonly time: string
  readonly home: GoalMissInfo
  readonly away: GoalMissInfo
}

export interface GoalMissEvent {
  /** Nothing for a number of matches that this version doesn't know. */
  readonly type: GoalMissType | undefined
  readonly list: readonly GoalMiss[]
}

const rateOf = (text: string) => toDoubleOrNull(text.replaceAll('%', '')) ?? 0

const toGoalMissInfo = (own: VqJsqInfo, other: VqJsqInfo): GoalMissInfo => ({
  goalRate: own.JQ,
  missRate: own.SQ,
  isGoalHigher: rateOf(own.JQ) > rateOf(other.JQ),
  isMissHigher: rateOf(own.SQ) > rateOf(other.SQ),
})

export const toGoalMissEvent = ({ count, jsqInfoHome, jsqInfoGuest }: VqJsq): GoalMissEvent => ({
  type: typeOf(count),
  list: jsqInfoHome.flatMap((home, index) => {
    const away = jsqInfoGuest[index]
    if (away?.time !== home.time) return []
    return { time: home.time, home: toGoalMissInfo(home, away), away: toGoalMissInfo(away, home) }
  }),
})
