import { filter, firstValueFrom } from 'rxjs'
import { isRefusal } from '#/core/http/to_result.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, type SeededSubject } from '#/framework/vq/subject.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import { inTime } from '#/platform/in_time.ts'
import type { CommentModel } from '#/post/model/comment_model.ts'
import type { IPostService } from '#/post/service/post_service.ts'
import type { UnsentComment, UnsentComments } from '#/post/service/unsent_comments.ts'

/** The longest wait for the list after a comment got no answer. The user has waited for the answer before. */
const longestLookMs = 5000

/** The letters of a comment, whether it is HTML from the server or what the user has typed. */
const lettersOf = (text: string) => text.replace(/<\/?[a-z][^<>]*>|&#?\w+;|[\s<>&"']/gi, '')

/**
 * The comments on a post, and the comment that the user is writing. The post's page creates it, so that the list is kept
 * while the sheet with the comments is closed.
 */
export class PostCommentBloc extends RxPagingBloc<CommentModel> {
  readonly postId: number
  /** What the user has typed so far. */
  readonly text: SeededSubject<string>
  readonly isPublishing: SeededSubject<boolean>
  /** Emits when the user's comment is known to be published. */
  readonly published = new EventSubject()
  private readonly service: IPostService
  private readonly unsentComments: UnsentComments
  private readonly comment: UnsentComment

  constructor(postId: number, service: IPostService, unsentComments: UnsentComments) {
    super(({ commentId }) => commentId)
    this.postId = postId
    this.service = service
    this.unsentComments = unsentComments
    this.comment = unsentComments.of(postId)
    this.text = this.comment.text
    this.isPublishing = this.comment.isPublishing
    this.listItems.subscribe(() => {
      this.noticeArrival()
      if (this.lastAnswer && !this.isOutdated) this.comment.unlisted.length = 0
    })
    // The user has left the post while the comment was being sent, and come back.
    if (this.isPublishing.value) {
      const isSent = this.isPublishing.pipe(filter((isPublishing) => !isPublishing))
      void firstValueFrom(isSent).then(() => this.reload(() => {}))
    }
  }

  protected getPagingData(pageIndex?: number) {
    return this.service.getComments(this.postId, pageIndex)
  }

  /** Sends the typed text. Does nothing while an earlier call is still sending. After a failure the text is kept. */
  async publish(): Promise<Result | undefined> {
    if (this.isPublishing.value) return undefined
    this.isPublishing.next(true)
    const result = await this.deliver(this.text.value)
    this.isPublishing.next(false)
    return result
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
    this.published.close()
  }

  /**
   * The answer can get lost although the comment was published. So the comment also counts as sent once it stands in the
   * list, and before a second try the list is loaded to look for it.
   */
  private async deliver(text: string): Promise<Result> {
    const { comment } = this
    if (comment.unanswered?.text === text) {
      const latest = await this.reload(() => {})
      if (latest instanceof Failure) return latest
      this.noticeArrival()
      if (!comment.unanswered) return new Success()
    }
    // Without a list from before, an old comment with the same text would seem to be new.
    const knownIds = this.lastAnswer && this.currentListItems.map(({ commentId }) => commentId)
    const earlier = comment.unlisted.filter((it) => it === text).length
    const result = await this.service.publishComment(this.postId, text)
    const latest = this.reload(() => {})
    const onArrival = () => {
      comment.settle(text)
      this.published.next()
    }
    if (result instanceof Success) onArrival()
    else if (knownIds && !isRefusal(result)) {
      comment.unanswered = { text, newestId: Math.max(0, ...knownIds), earlier, onArrival }
      await inTime('server', longestLookMs, latest).catch(() => {})
      this.noticeArrival()
      if (!comment.unanswered) return new Success()
    }
    return result
  }

  private noticeArrival(): void {
    const { unanswered } = this.comment
    if (!unanswered) return
    const { authorId } = this.unsentComments
    const letters = lettersOf(unanswered.text)
    const found = this.currentListItems.filter(
      ({ commentId, author, content }) =>
        commentId > unanswered.newestId && author.userId === authorId && lettersOf(content) === letters,
    )
    if (found.length > unanswered.earlier) unanswered.onArrival()
  }
}
