import type { ChatRoomMessageModel, ChatRoomUserModel } from '#/match_detail/chat/chat_room_message_model.ts'

/** An event in a room. At most one of the fields behind `roomId` is set. */
export interface ChatRoomPayloadModel {
  readonly roomId: string
  readonly message?: ChatRoomMessageModel
  readonly userJoinedEvent?: { readonly user: ChatRoomUserModel }
  readonly recallEvent?: { readonly messageId: bigint }
  /** All messages of one user were removed. */
  readonly clearUserEvent?: { readonly userId: number }
  /** The messages of all users were removed. */
  readonly clearAllEvent?: Readonly<Record<never, never>>
  readonly cheerEvent?: { readonly cheer: { readonly id: number }; readonly sender: ChatRoomUserModel }
  readonly messageAuditRejectedEvent?: { readonly messageId: bigint; readonly reason: string }
}
