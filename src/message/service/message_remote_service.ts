/*
 * Turns each operation on the user's messages into one HTTP request and its answer into a
 * `Result`. Readings pass the JSON answer through a mapper from the models, except the comment
 * replies, which arrive as protobuf bytes. Changes share one private helper and return no data.
 * Callers depend on the interface and obtain the service through the key of the same name.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { fromJsonHttpResult, RemoteService, toReadablePaging } from '#/core/http/remote_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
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
/**
 * Types and values have separate namespaces in TypeScript, so one import serves both as the type
 * and as the key given to `getRequired`.
 */
export const IMessageRemoteService = serviceKey<IMessageRemoteService>('message.IMessageRemoteService')

export class MessageRemoteService extends RemoteService implements IMessageRemoteService {
  getMessageSenderList(): Promise<Result<MessageSenderListModel>> {
    // The spelling `JsonMessasgeChannel` is part of the address that the tests pin, so it must not
    // be tidied up.
    return this.getJson('/Member/JsonMessasgeChannel?api=2', fromJsonHttpResult(toMessageSenderList))
  }

  getSenderMessageList(id: number): Promise<Result<MessageListModel>> {
    const address = withQuery('/Member/JsonMessageChannelList', { api: 2, id })
    // A reading, but sent as a POST, unlike the list of senders.
    return this.readByPost(address, fromJsonHttpResult(toMessageList))
  }

  getSenderDetail(id: number): Promise<Result<SenderDetailModel>> {
    const address = withQuery('/Member/JsonMessageChannelDetail', { id })
    return this.readByPost(address, fromJsonHttpResult(toSenderDetail))
  }

  markAllSenderReaded(): Promise<Result> {
    return this.change('JsonMessageChannelRead')
  }

  deleteMessageSenderInList(id: number): Promise<Result> {
    // `ifRealDel` is all that distinguishes this from `clearMessageSenderData`; without it the
    // same action keeps the sender in the list.
    return this.change('JsonRemoveMessageChannel', { id, ifRealDel: true })
  }

  clearMessageSenderData(id: number): Promise<Result> {
    return this.change('JsonRemoveMessageChannel', { id })
  }

  setIsNoDisturbing(id: number, ifLone: boolean): Promise<Result> {
    // Shares its action with `setIsStick`. Each sends just its own flag, so 25 and true give
    // `id=25&ifLone=true`, with no word about `ifTop`.
    return this.change('JsonUpdateMessageChannel', { id, ifLone })
  }

  setIsStick(id: number, ifTop: boolean): Promise<Result> {
    return this.change('JsonUpdateMessageChannel', { id, ifTop })
  }

  getCommentPaging(pageIndex?: number): Promise<Result<Paging<CommentReplyModel>>> {
    // An undefined `pageIndex` is left out of the address, so the first call has no query, and 2
    // gives `?pageIndex=2`.
    const address = withQuery('/ballpub/GetCommentSummary', { pageIndex })
    return this.getBytes(address, (bytes) => {
      const page = fromBinary(CommentReplyListSchema, bytes)
      // `page` is passed a second time for its paging fields: with `pageIndex` 1 and `pageCount`
      // 3, the next index is 2.
      return toReadablePaging(page.commentList, toCommentReplyModel, page)
    })
  }

  /**
   * Expects the bare action name, as it adds `/Member/` itself. The empty default query suits
   * `markAllSenderReaded`, which concerns no single channel.
   */
  private change(action: string, query: HttpFields = {}): Promise<Result> {
    return this.order(withQuery(`/Member/${action}`, query))
  }
}
