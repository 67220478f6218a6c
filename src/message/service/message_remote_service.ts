import { fromBinary } from '@bufbuild/protobuf'
import { HttpResult } from '#/core/http/http_result.ts'
import { fromJsonHttpResult } from '#/core/http/remote_service.ts'
import { toResult, toResultVoid } from '#/core/http/to_result.ts'
import { askWhileWanted } from '#/core/http/while_wanted.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { type Paging, toPaging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import { type CommentReplyModel, toCommentReplyModel } from '#/message/model/comment_reply_model.ts'
import {
  type MessageListModel,
  type MessageSenderListModel,
  type SenderDetailModel,
  toMessageList,
  toMessageSenderList,
  toSenderDetail,
} from '#/message/model/message_models.ts'
import { CommentReplyListSchema } from '#/message/protos/comment_replies_pb.ts'

/** The user's messages. The messages of each sender have a channel of their own. */
export interface IMessageRemoteService extends IDispose {
  getMessageSenderList(): Promise<Result<MessageSenderListModel>>
  /** Also marks these messages as read. */
  getSenderMessageList(channelId: number): Promise<Result<MessageListModel>>
  getSenderDetail(channelId: number): Promise<Result<SenderDetailModel>>
  markAllSenderReaded(): Promise<Result>
  /** Deletes the sender together with all their messages. */
  deleteMessageSenderInList(channelId: number): Promise<Result>
  /** Deletes the sender's messages, but keeps the sender in the list. */
  clearMessageSenderData(channelId: number): Promise<Result>
  setIsNoDisturbing(channelId: number, isNoDisturbing: boolean): Promise<Result>
  setIsStick(channelId: number, isStick: boolean): Promise<Result>
  /** The replies of other users to the current user's topics and comments. Also marks them as read. */
  getCommentPaging(pageIndex?: number): Promise<Result<Paging<CommentReplyModel>>>
}
export const IMessageRemoteService = serviceKey<IMessageRemoteService>('message.IMessageRemoteService')

export class MessageRemoteService implements IMessageRemoteService {
  private readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  getMessageSenderList(): Promise<Result<MessageSenderListModel>> {
    const read = fromJsonHttpResult(toMessageSenderList)
    return toResult(
      askWhileWanted(this.client, (it) => it.getFromJson('/Member/JsonMessasgeChannel?api=2', read)),
    )
  }

  getSenderMessageList(id: number): Promise<Result<MessageListModel>> {
    return this.post(withQuery('/Member/JsonMessageChannelList', { api: 2, id }), toMessageList)
  }

  getSenderDetail(id: number): Promise<Result<SenderDetailModel>> {
    return this.post(withQuery('/Member/JsonMessageChannelDetail', { id }), toSenderDetail)
  }

  markAllSenderReaded(): Promise<Result> {
    return this.order('JsonMessageChannelRead')
  }

  deleteMessageSenderInList(id: number): Promise<Result> {
    return this.order('JsonRemoveMessageChannel', { id, ifRealDel: true })
  }

  clearMessageSenderData(id: number): Promise<Result> {
    return this.order('JsonRemoveMessageChannel', { id })
  }

  setIsNoDisturbing(id: number, ifLone: boolean): Promise<Result> {
    return this.order('JsonUpdateMessageChannel', { id, ifLone })
  }

  setIsStick(id: number, ifTop: boolean): Promise<Result> {
    return this.order('JsonUpdateMessageChannel', { id, ifTop })
  }

  getCommentPaging(pageIndex?: number): Promise<Result<Paging<CommentReplyModel>>> {
    const address = withQuery('/ballpub/GetCommentSummary', { pageIndex })
    const read = (bytes: Uint8Array) => {
      const { commentList, ...page } = fromBinary(CommentReplyListSchema, bytes)
      return toPaging(commentList.map(toCommentReplyModel), page)
    }
    return toResult(askWhileWanted(this.client, (it) => it.getFromBytes(address, read)))
  }

  dispose(): void {
    this.client.close()
  }

  private post<T>(address: string, convert: (data: unknown) => T): Promise<Result<NonNullable<T>>> {
    const read = fromJsonHttpResult(convert)
    return toResult(askWhileWanted(this.client, (it) => it.postAsJson(address, read)))
  }

  private order(action: string, query: HttpFields = {}): Promise<Result> {
    const address = withQuery(`/Member/${action}`, query)
    return toResultVoid(askWhileWanted(this.client, (it) => it.postAsJson(address, HttpResult.fromJson)))
  }
}
