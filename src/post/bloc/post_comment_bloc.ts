import { type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { CommentModel } from '#/post/model/comment_model.ts'
import type { IPostService } from '#/post/service/post_service.ts'

/**
 * The comments on a post, and the one that the user is writing. It belongs to the post's page, so that both outlast the
 * sheet: `useBloc((it) => new PostCommentBloc(postId, it.getRequired(IPostService)))`.
 */
export class PostCommentBloc extends RxPagingBloc<CommentModel> {
  readonly postId: number
  /** What he has typed. */
  readonly text = new ValueSubject('')
  readonly isPublishing = new ValueSubject(false)
  /** A comment of his has been taken. */
  readonly published = new EventSubject()
  private readonly service: IPostService

  constructor(postId: number, service: IPostService) {
    super(({ commentId }) => commentId)
    this.postId = postId
    this.service = service
  }

  protected getPagingData(pageIndex?: number) {
    return this.service.getComments(this.postId, pageIndex)
  }

  /** Sends what he has typed, unless that is being done already. A failure leaves him his text. */
  async publish(): Promise<Result | undefined> {
    if (this.isPublishing.value) return undefined
    this.isPublishing.next(true)
    const result = await this.service.publishComment(this.postId, this.text.value)
    if (result instanceof Success) {
      this.text.next('')
      this.published.next()
    }
    this.isPublishing.next(false)
    // Also after a failure: when only the answer was lost, he sees his comment and doesn't send it twice.
    void this.reload(() => {})
    return result
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
    this.text.close()
    this.isPublishing.close()
    this.published.close()
  }
}
