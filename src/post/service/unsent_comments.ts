import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** The comment that the user is writing on a post. */
export class UnsentComment {
  readonly text: SeededSubject<string> = new ValueSubject('')
  readonly isPublishing = new ValueSubject(false)
  /** Set while nobody knows whether a text was published, because no answer came. */
  unanswered?: {
    readonly text: string
    /** The newest comment that the post had before. Later ones have higher ids. */
    readonly newestId: number
    /** How many of these later ones may be what the user has published before with the same text. */
    readonly earlier: number
    /** Tells the page that sent the comment. A page that was opened later mostly has it in its count already. */
    readonly onArrival: () => void
  }
  /** What the user has published since the list of comments was last up to date. The list may lack it. */
  readonly unlisted: string[] = []

  /** Throws the text away, but not what the user has typed since it was sent. */
  settle(sent: string): void {
    this.unlisted.push(sent)
    if (this.unanswered?.text === sent) this.unanswered = undefined
    if (this.text.value === sent) this.text.next('')
  }
}

/**
 * Comments that the user has typed but not sent. Each stays with its post until the app ends, so that going "back" loses
 * nothing. No other user finds it there.
 */
export class UnsentComments {
  private readonly comments = new Map<number, UnsentComment>()
  /** Undefined until somebody has logged in. A comment typed before the login belongs to the user who then logs in. */
  authorId: number | undefined

  constructor(currentUser: ICurrentUserService) {
    this.authorId = currentUser.user.value?.userId
    laterUserIds(currentUser).subscribe((userId) => {
      if (userId === undefined) return
      if (this.authorId !== undefined && this.authorId !== userId) this.clear()
      this.authorId = userId
    })
  }

  of(postId: number): UnsentComment {
    const comment = this.comments.get(postId) ?? new UnsentComment()
    this.comments.set(postId, comment)
    return comment
  }

  private clear(): void {
    for (const comment of this.comments.values()) {
      comment.unanswered = undefined
      comment.text.next('')
    }
  }
}
export const IUnsentComments = serviceKey<UnsentComments>('post.IUnsentComments')
