import { timestampDate } from '@bufbuild/protobuf/wkt'
import { SportsType } from '#/core/type/sports_type.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { ChatRoom } from '#/hub/protos/chat_rooms_pb.ts'

export enum ChatRoomStatus {
  unknow = 0,
  living = 1,
  appointment = 2,
}

export namespace ChatRoomStatus {
  export const of = enumLookup<ChatRoomStatus>(ChatRoomStatus)
}

/** A figure that tells how well the host of the room has predicted. */
export interface UserRecordTagModel {
  readonly text: string
  readonly value?: string
}

/**
 * A chat room for one match. A host's room can serve several matches, so only room and match together identify an item.
 */
export interface ChatRoomModel {
  readonly roomId: string
  readonly scheduleId: number
  readonly sportsType: SportsType
  readonly name: string
  readonly icon: string
  readonly hotCount: number
  readonly coverUrl: string
  readonly appointTime?: Date
  /** The league and both teams. */
  readonly title: string
  readonly leagueName: string
  readonly homeTeam: string
  readonly awayTeam: string
  readonly records: readonly UserRecordTagModel[]
  readonly status?: ChatRoomStatus
  readonly statusTxt: string
}

/** Returns undefined if a team is missing. Throws for an unknown sport. */
export function toChatRoomModel(room: ChatRoom): ChatRoomModel | undefined {
  const { homeTeam, guestTeam, sclassName = '' } = room
  if (!homeTeam || !guestTeam) return undefined
  return {
    roomId: room.roomId,
    scheduleId: room.scheduleId,
    sportsType: SportsType.of(room.sportType),
    name: room.name,
    icon: room.icon,
    hotCount: room.hotCount,
    coverUrl: room.coverUrl,
    appointTime: room.appointTime && timestampDate(room.appointTime),
    title: `${sclassName.trim() && `${sclassName} `}${homeTeam} VS ${guestTeam}`,
    leagueName: sclassName.trim(),
    homeTeam,
    awayTeam: guestTeam,
    records: room.records.flatMap(({ descText, descValue }) =>
      descText ? { text: descText, value: descValue || undefined } : [],
    ),
    status: ChatRoomStatus.of(room.status),
    statusTxt: room.statusTxt,
  }
}
