import { fromPayload, RemoteService, toReadablePaging } from '#/core/http/remote_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import { type CommentModel, toCommentModel } from '#/post/model/comment_model.ts'
import { CommentListSchema } from '#/post/protos/comments_pb.ts'

/**
 * What readers do with a post. A post is an article of the hub or a topic of the forum: the servers make no difference.
 */
export interface IPostService extends IDispose {
  getComments(postId: number, pageIndex?: number): Promise<Result<Paging<CommentModel>>>
  /** Sends the text exactly as it was typed. */
  publishComment(postId: number, text: string): Promise<Result>
  /** A like can't be taken back. */
  like(postId: number): Promise<Result>
  followUser(userId: number, isFollowed: boolean): Promise<Result>
}
export const IPostService = serviceKey<IPostService>('post.IPostService')

export class PostService extends RemoteService implements IPostService {
  getComments(postId: number, pageIndex?: number): Promise<Result<Paging<CommentModel>>> {
    const address = withQuery('/NewBallPub/NewCommentList', { pageIndex, themeId: postId })
    const read = fromPayload(CommentListSchema, (page) =>
      toReadablePaging(page.commentList, toCommentModel, page),
    )
    return this.getBytes(address, read)
  }

  publishComment(postId: number, text: string): Promise<Result> {
    return this.order('/NewBallPub/NewPublishComment', { ThemeId: postId, Content: text })
  }

  like(postId: number): Promise<Result> {
    return this.order('/BallPub/LikeTheme', { kind: 1, fid: postId, status: true })
  }

  followUser(userId: number, isFollowed: boolean): Promise<Result> {
    return this.order(withQuery('/BallPub/FocusUser', { likeId: userId, status: isFollowed }))
  }
}
