import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { CommentReply } from '#/message/protos/comment_replies_pb.ts'

/** What was answered. */
export enum CommentReplyType {
  topic = 1,
  comment = 2,
}

export namespace CommentReplyType {
  export const of = enumLookup<CommentReplyType>(CommentReplyType)
}

/** What somebody has replied to the user. */
export interface CommentReplyModel {
  readonly commentId: number
  /** As the server words it. */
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
