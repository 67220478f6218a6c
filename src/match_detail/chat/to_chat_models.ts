import { create } from '@bufbuild/protobuf'
import {
  type ChatRoomMessageModel,
  type ChatRoomUserModel,
  FontColor,
  type TextContentModel,
} from '#/match_detail/chat/chat_room_message_model.ts'
import type { ChatRoomPayloadModel } from '#/match_detail/chat/chat_room_payload_model.ts'
import type { ChatRoomModel, MatchChatConfigModel } from '#/match_detail/chat/match_chat_config_model.ts'
import {
  type LiveRoomMessage,
  type LiveRoomMessage_TextContent,
  LiveRoomMessage_TextContent_FontColor,
  type LiveRoomPayload,
  type LiveRoomUser,
  LiveRoomUserSchema,
  type RoomBase,
  type RoomFromMatch,
} from '#/match_detail/protos/chat_pb.ts'

export const toMatchChatConfigModel = ({
  notice,
  roomList,
  quickReplyList,
}: RoomBase): MatchChatConfigModel => ({
  notice: notice || undefined,
  rooms: roomList.map(toChatRoomModel),
  quickReplyList,
})

const toChatRoomModel = (room: RoomFromMatch): ChatRoomModel => ({
  id: room.id,
  name: room.name,
  icon: room.icon || undefined,
  tag: room.tag || undefined,
  userId: room.userId,
  tagId: room.tagId,
  isFollowedUser: room.isFollowedUser,
  hotCount: room.hotCount,
  warRecord: room.warRecord || undefined,
  isOfficial: room.isOfficial,
  route: room.route || undefined,
})

export function toChatRoomMessageModel({ id, sender, content }: LiveRoomMessage): ChatRoomMessageModel {
  const message = { id, sender: sender && toChatRoomUserModel(sender) }
  switch (content.case) {
    case 'text':
      return { ...message, text: toTextContentModel(content.value) }
    case 'tips':
    case 'event':
      return { ...message, [content.case]: { text: content.value.text } }
    default:
      return message
  }
}

const toTextContentModel = ({ text, fontColor }: LiveRoomMessage_TextContent): TextContentModel => ({
  text,
  fontColor: fontColors.get(fontColor),
})

const fontColors = new Map([
  [LiveRoomMessage_TextContent_FontColor.GOLD, FontColor.gold],
  [LiveRoomMessage_TextContent_FontColor.RED, FontColor.red],
])

const toChatRoomUserModel = (
  { userId, userName, headerPic, isCreator }: LiveRoomUser = create(LiveRoomUserSchema),
): ChatRoomUserModel => ({
  userId,
  userName,
  headerPic,
  isCreator,
})

/** Converts an event of a room. Events that the app ignores become a payload with only the room's id. */
export function toChatRoomPayloadModel({ roomId, content }: LiveRoomPayload): ChatRoomPayloadModel {
  switch (content.case) {
    case 'message':
      return { roomId, message: toChatRoomMessageModel(content.value) }
    case 'userJoinedEvent':
      return { roomId, userJoinedEvent: { user: toChatRoomUserModel(content.value.user) } }
    case 'recallEvent':
      return { roomId, recallEvent: { messageId: content.value.messageId } }
    case 'clearUserEvent':
      return { roomId, clearUserEvent: { userId: content.value.userId } }
    case 'clearAllEvent':
      return { roomId, clearAllEvent: {} }
    case 'cheerEvent': {
      const { cheer, sender } = content.value
      return { roomId, cheerEvent: { cheer: { id: cheer?.id ?? 0 }, sender: toChatRoomUserModel(sender) } }
    }
    case 'messageAuditRejectedEvent': {
      const { messageId, reason } = content.value
      return { roomId, messageAuditRejectedEvent: { messageId, reason } }
    }
    default:
      return { roomId }
  }
}
