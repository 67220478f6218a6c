import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { CommentReply } from '#/message/protos/comment_replies_pb.ts'

/** What a reply answers. */
export enum CommentReplyType {
  topic = 1,
  comment = 2,
}

export namespace CommentReplyType {
  export const of = enumLookup<CommentReplyType>(CommentReplyType)
}

/** A reply of another user to a topic or comment of the current user. */
export interface CommentReplyModel {
  readonly commentId: number
  /** The time in the server's words. */
  readonly timeDesc: string
  readonly content: string
  readonly userId: number
  readonly userName: string
  readonly userPhoto: string
  readonly themeTitle: string
  readonly replyType?: CommentReplyType
}

export const toCommentReplyModel = (reply: CommentReply): CommentReplyModel => ({
  commentId: reply.commentId,
  timeDesc: reply.timeDesc,
  content: reply.content,
  userId: reply.userId,
  userName: reply.userName,
  userPhoto: reply.userPhoto,
  themeTitle: reply.themeTitle,
  replyType: CommentReplyType.of(reply.commentType),
})
