import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { toDoubleOrNull } from '#/framework/vq/value_ext.ts'
import type { VqJsq, VqJsqInfo } from '#/match_detail_football/protos/live_pb.ts'

/** How many of the last matches count. The numbers are those in the replies. */
export enum GoalMissType {
  last30 = 0,
  last50 = 1,
}

const typeOf = enumLookup<GoalMissType>(GoalMissType)

/** The share of a team's goals that falls into one period, for scored and for conceded goals. */
export interface GoalMissInfo {
  readonly goalRate: string
  readonly missRate: string
  /** Whether the share is higher than the other team's. */
  readonly isGoalHigher: boolean
  readonly isMissHigher: boolean
}

export interface GoalMiss {
  readonly time: string
  readonly home: GoalMissInfo
  readonly away: GoalMissInfo
}

export interface GoalMissEvent {
  /** Undefined if this version doesn't know the number of matches. */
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
