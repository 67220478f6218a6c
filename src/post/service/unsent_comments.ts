import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/**
 * Comments that the user has typed but not sent. Each stays with its post until the app ends, so that going "back" loses
 * nothing. No other user finds it there.
 */
export class UnsentComments {
  private readonly texts = new Map<number, SeededSubject<string>>()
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

  of(postId: number): SeededSubject<string> {
    const text = this.texts.get(postId) ?? new ValueSubject('')
    this.texts.set(postId, text)
    return text
  }

  private clear(): void {
    for (const text of this.texts.values()) text.next('')
  }
}
export const IUnsentComments = serviceKey<UnsentComments>('post.IUnsentComments')
