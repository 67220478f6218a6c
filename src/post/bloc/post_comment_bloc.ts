import { type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { CommentModel } from '#/post/model/comment_model.ts'
import type { IPostService } from '#/post/service/post_service.ts'
import type { UnsentComments } from '#/post/service/unsent_comments.ts'

/**
 * The comments on a post, and the comment that the user is writing. The post's page creates it, so that the list is kept
 * while the sheet with the comments is closed.
 */
export class PostCommentBloc extends RxPagingBloc<CommentModel> {
  readonly postId: number
  /** What the user has typed so far. */
  readonly text: SeededSubject<string>
  readonly isPublishing = new ValueSubject(false)
  /** Emits when the server has accepted the user's comment. */
  readonly published = new EventSubject()
  private readonly service: IPostService

  constructor(postId: number, service: IPostService, unsentComments: UnsentComments) {
    super(({ commentId }) => commentId)
    this.postId = postId
    this.service = service
    this.text = unsentComments.of(postId)
  }

  protected getPagingData(pageIndex?: number) {
    return this.service.getComments(this.postId, pageIndex)
  }

  /** Sends the typed text. Does nothing while an earlier call is still sending. After a failure the text is kept. */
  async publish(): Promise<Result | undefined> {
    if (this.isPublishing.value) return undefined
    this.isPublishing.next(true)
    const result = await this.service.publishComment(this.postId, this.text.value)
    if (result instanceof Success) {
      this.text.next('')
      this.published.next()
    }
    this.isPublishing.next(false)
    // Also after a failure. If only the answer was lost, the user sees their comment here and doesn't send it twice.
    void this.reload(() => {})
    return result
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
    this.isPublishing.close()
    this.published.close()
  }
}
