import type { AuthorModel } from '#/post/model/author_model.ts'
import type { Comment } from '#/post/protos/comments_pb.ts'

export interface CommentModel {
  readonly commentId: number
  readonly author: AuthorModel
  /** HTML. */
  readonly content: string
  /** Text from the server, such as "5分钟前". */
  readonly timeDesc?: string
}

export const toCommentModel = ({
  commentId,
  userId,
  userName,
  userPhoto,
  content,
  timeDesc,
}: Comment): CommentModel => ({
  commentId,
  author: { userId, userName, userPhoto: userPhoto || undefined, isFollowed: false },
  content,
  timeDesc: timeDesc || undefined,
})
