import { fromBinary } from '@bufbuild/protobuf'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromPayload, RemoteService } from '#/core/http/remote_service.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import { askWhileWanted } from '#/core/http/while_wanted.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import type { ChatRoomMessageModel } from '#/match_detail/chat/chat_room_message_model.ts'
import type { ChatRoomPayloadModel } from '#/match_detail/chat/chat_room_payload_model.ts'
import type { MatchChatConfigModel } from '#/match_detail/chat/match_chat_config_model.ts'
import {
  toChatRoomMessageModel,
  toChatRoomPayloadModel,
  toMatchChatConfigModel,
} from '#/match_detail/chat/to_chat_models.ts'
import {
  LiveRoomLatestMessagesSchema,
  LiveRoomPayloadSchema,
  RoomBaseSchema,
} from '#/match_detail/protos/chat_pb.ts'

/**
 * The chat's requests that don't go through the socket. The container makes a new service for each lookup, and its
 * owner disposes it.
 */
export interface IChatRemoteService extends IDispose {
  getMatchChatConfig(matchId: number, sport: SportsType): Promise<Result<MatchChatConfigModel>>
  /** Gives the latest messages, the newest last. */
  getLatestMessageList(roomId: string): Promise<Result<ChatRoomMessageModel[]>>
  /** Gives the message as the server stored it. */
  sendText(roomId: string, content: string): Promise<Result<ChatRoomPayloadModel>>
  sendCheer(cheerIds: readonly number[], roomId: string): Promise<Result<ChatRoomPayloadModel>>
  /** Follows or unfollows the host of a room, as an author. */
  followCreator(authorTagId: number, isFollowed: boolean): Promise<Result>
}
export const IChatRemoteService = serviceKey<IChatRemoteService>('match_detail.IChatRemoteService')

export class ChatRemoteService extends RemoteService implements IChatRemoteService {
  getMatchChatConfig(matchId: number, sport: SportsType): Promise<Result<MatchChatConfigModel>> {
    const address = withQuery('/chat/GetRoomsByMatchId', { scheduleId: matchId, ballKind: sport })
    return this.getBytes(address, fromPayload(RoomBaseSchema, toMatchChatConfigModel))
  }

  getLatestMessageList(roomId: string): Promise<Result<ChatRoomMessageModel[]>> {
    const address = getMarkUri(HttpRequestUrlType.liveroom, `serverapi/list/${roomId}`)
    return this.getBytes(address, (bytes) => {
      const { latestMessages } = fromBinary(LiveRoomLatestMessagesSchema, bytes)
      return convertReadable(latestMessages, toChatRoomMessageModel)
    })
  }

  sendText(roomId: string, content: string): Promise<Result<ChatRoomPayloadModel>> {
    return this.send({ msgType: 0, roomId, content })
  }

  sendCheer(cheerIds: readonly number[], roomId: string): Promise<Result<ChatRoomPayloadModel>> {
    return this.send({ msgType: 7, roomId, cheerIds: cheerIds.join(',') })
  }

  followCreator(authorTagId: number, isFollowed: boolean): Promise<Result> {
    const address = withQuery('news/AuthorLike', { tagId: authorTagId, likeType: isFollowed ? 1 : -1 })
    return this.order(address)
  }

  private send(message: HttpFields): Promise<Result<ChatRoomPayloadModel>> {
    const convert = fromPayload(LiveRoomPayloadSchema, toChatRoomPayloadModel)
    return toResult(
      askWhileWanted(this.client, (it) => it.postAsBytes('/chat/SendMessage', convert, message)),
    )
  }
}
