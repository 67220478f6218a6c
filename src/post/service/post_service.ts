import { HttpResult } from '#/core/http/http_result.ts'
import { fromPayload } from '#/core/http/remote_service.ts'
import { toResult, toResultVoid } from '#/core/http/to_result.ts'
import { askWhileWanted } from '#/core/http/while_wanted.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { type Paging, toPaging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import { type CommentModel, toCommentModel } from '#/post/model/comment_model.ts'
import { CommentListSchema } from '#/post/protos/comments_pb.ts'

/** What readers do with a post: an article of the hub or a topic of the forum, which the servers count as one. */
export interface IPostService extends IDispose {
  getComments(postId: number, pageIndex?: number): Promise<Result<Paging<CommentModel>>>
  /** Sends the text as it was typed. */
  publishComment(postId: number, text: string): Promise<Result>
  /** It can't be taken back. */
  like(postId: number): Promise<Result>
  followUser(userId: number, isFollowed: boolean): Promise<Result>
}
export const IPostService = serviceKey<IPostService>('post.IPostService')

export class PostService implements IPostService {
  private readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  getComments(postId: number, pageIndex?: number): Promise<Result<Paging<CommentModel>>> {
    const address = withQuery('/NewBallPub/NewCommentList', { pageIndex, themeId: postId })
    const read = fromPayload(CommentListSchema, ({ commentList, ...page }) =>
      toPaging(commentList.map(toCommentModel), page),
    )
    return toResult(askWhileWanted(this.client, (it) => it.getFromBytes(address, read)))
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

  dispose(): void {
    this.client.close()
  }

  private order(address: string, form?: HttpFields): Promise<Result> {
    return toResultVoid(
      askWhileWanted(this.client, (it) => it.postAsJson(address, HttpResult.fromJson, form)),
    )
  }
}
