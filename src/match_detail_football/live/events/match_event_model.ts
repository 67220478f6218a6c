import type {
  VqCornerEvents_VqTimeCorner,
  VqMatchEvents_VqEvent,
} from '#/match_detail_football/protos/live_pb.ts'
import {
  VqMatchEvents_VqEvent_VqMatchProcess as Process,
  VqMatchEvents_VqEvent_VqKind as Side,
} from '#/match_detail_football/protos/live_pb.ts'

export type MatchEventType =
  | 'goal'
  | 'redCard'
  | 'yellowCard'
  | 'penalty'
  | 'penaltyMiss'
  | 'ownGoal'
  | 'doubleYellowToRed'
  | 'change'
  | 'video'
  | 'corner'

export interface MatchEventModel {
  readonly type: MatchEventType
  /** The minute as a text, such as 45+2'. */
  readonly time: string
  /** The player, or the player who goes off. For a decision of the referee its text, for a corner its number. */
  readonly name: string
  /** The player who comes on. */
  readonly secondName?: string
  readonly isPenaltyShootout: boolean
  readonly isHome: boolean
  /** The score of the shoot-out after this kick. */
  readonly homeScore?: number
  readonly guestScore?: number
}

type Event = VqMatchEvents_VqEvent['event']

function whatHappened({
  case: kind,
  value,
}: Event): Pick<MatchEventModel, 'type' | 'name' | 'secondName' | 'homeScore' | 'guestScore'> | undefined {
  const name = (value && 'player' in value && value.player?.name) || ''
  switch (kind) {
    case 'goalIn':
      return { type: 'goal', name }
    case 'redCard':
    case 'yellowCard':
    case 'ownGoal':
    case 'doubleYellowToRed':
      return { type: kind, name }
    case 'penaltyKick':
    case 'penaltyKickMiss': {
      const { homeScore, guestScore } = value
      return { type: kind === 'penaltyKick' ? 'penalty' : 'penaltyMiss', name, homeScore, guestScore }
    }
    case 'changePlayer':
      return { type: 'change', name: value.offPlayer?.name ?? '', secondName: value.onPlayer?.name ?? '' }
    case 'videoReferee':
      return { type: 'video', name: value.eventType }
    case undefined:
      return undefined
  }
}

/** Reads an event. Gives nothing for kinds of events that this version doesn't know. */
export function toMatchEventModel(event: VqMatchEvents_VqEvent): MatchEventModel | undefined {
  const happened = whatHappened(event.event)
  return (
    happened && {
      ...happened,
      time: event.time,
      isHome: event.kind === Side.HOME,
      isPenaltyShootout: event.process === Process.Penalty,
    }
  )
}

export const toCornerEventModel = (
  { minutes, isHome }: VqCornerEvents_VqTimeCorner,
  index: number,
): MatchEventModel => ({
  type: 'corner',
  time: `${minutes}'`,
  name: `${index + 1}`,
  isHome,
  isPenaltyShootout: false,
})
