/*
 * Converts the events message of a live reply into the model for the timeline. The match-level
 * fields are copied, and each event is converted on its own, so one that can't be read doesn't
 * cost the others.
 */
import { convertReadable } from '#/core/text/convert_readable.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import {
  type VqAirliveEvent,
  type VqAirliveEvent_VqEvent,
  VqAirliveEvent_VqEventType as VqEventType,
} from '#/match_detail_basketball/protos/live_pb.ts'

export interface BasketballMatchNowEventModel {
  /** The events, the oldest first. */
  readonly events: readonly BasketballMatchNowEventItemModel[]
  readonly homeName: string
  readonly guestName: string
  /**
   * An event belongs to the home side if its `teamId` equals this id.
   */
  readonly homeId: number
  readonly sclassId: number
}

export interface BasketballMatchNowEventItemModel {
  readonly type: BasketballMatchNowEventType
  readonly teamId: number
  /** In a substitution, the player who comes on. `playerSecond` is the one who goes off. */
  readonly playerFirst: string
  readonly playerSecond: string
  readonly matchState: BasketballMatchStatus
  readonly happenMinutes: number
  readonly happenSeconds: number
}

export type BasketballMatchNowEventType = 'none' | 'change' | 'pause'

/**
 * The record must name each kind of the protobuf enum, so a kind added there without an entry here
 * fails to compile.
 */
const types: Readonly<Record<VqEventType, BasketballMatchNowEventType>> = {
  [VqEventType.None]: 'none',
  [VqEventType.Change]: 'change',
  [VqEventType.Pause]: 'pause',
}

const toItemModel = (event: VqAirliveEvent_VqEvent): BasketballMatchNowEventItemModel => ({
  type: types[event.kind],
  teamId: event.teamId,
  playerFirst: event.playerFirst,
  playerSecond: event.playerSecond,
  matchState: BasketballMatchStatus.of(event.matchState),
  happenMinutes: event.happenMinutes,
  happenSeconds: event.happenSeconds,
})

/**
 * Of two events with the states 99 and 1, only the second gets into the list, since 99 is no known
 * status.
 */
export const toBasketballMatchNowEventModel = (told: VqAirliveEvent): BasketballMatchNowEventModel => ({
  events: convertReadable(told.events, toItemModel),
  homeName: told.homeName,
  guestName: told.guestName,
  homeId: told.homeId,
  sclassId: told.sclassId,
})
