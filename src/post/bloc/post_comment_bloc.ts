import { isRefusal } from '#/core/http/to_result.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { CommentModel } from '#/post/model/comment_model.ts'
import type { IPostService } from '#/post/service/post_service.ts'
import type { UnsentComments } from '#/post/service/unsent_comments.ts'

/** The letters of a comment, whether it is HTML from the server or what the user has typed. */
const lettersOf = (text: string) => text.replace(/<[^>]*>|&#?\w+;|[\s<>&"']/g, '')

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
  private readonly unsentComments: UnsentComments

  constructor(postId: number, service: IPostService, unsentComments: UnsentComments) {
    super(({ commentId }) => commentId)
    this.postId = postId
    this.service = service
    this.unsentComments = unsentComments
    this.text = unsentComments.of(postId)
  }

  protected getPagingData(pageIndex?: number) {
    return this.service.getComments(this.postId, pageIndex)
  }

  /** Sends the typed text. Does nothing while an earlier call is still sending. After a failure the text is kept. */
  async publish(): Promise<Result | undefined> {
    if (this.isPublishing.value) return undefined
    this.isPublishing.next(true)
    // If the list hasn't come yet, an old comment with the same text would seem to be new.
    const known = this.lastAnswer && new Set(this.currentListItems.map(({ commentId }) => commentId))
    let result = await this.service.publishComment(this.postId, this.text.value)
    const isReloaded = this.reload(() => {})
    if (result instanceof Failure && !isRefusal(result)) {
      await isReloaded
      if (known && this.hasArrived(known)) result = new Success()
    }
    if (result instanceof Success) {
      this.text.next('')
      this.published.next()
    }
    this.isPublishing.next(false)
    return result
  }

  /** If only the answer was lost, the comment is in the list now, and the user must not send it twice. */
  private hasArrived(known: ReadonlySet<number>): boolean {
    const { authorId } = this.unsentComments
    const letters = lettersOf(this.text.value)
    return this.currentListItems.some(
      ({ commentId, author, content }) =>
        !known.has(commentId) && author.userId === authorId && lettersOf(content) === letters,
    )
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
    this.isPublishing.close()
    this.published.close()
  }
}
