import { type FollowableUser, FollowableUsersBloc } from '#/account/bloc/followable_users_bloc.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { EventSubject } from '#/framework/vq/subject.ts'

/** Whom the user follows, of one kind, or what they write. */
export abstract class FollowedUsersBloc<T extends FollowableUser> extends FollowableUsersBloc<T> {
  /** The user now follows somebody whom the list lacks: see `useRenewAtTop`. */
  readonly newlyFollowed = new EventSubject()
  /** Since the last page came somebody was unfollowed, and all behind him have moved up on the server. */
  private hasMovedUp = false
  private lacksSomebody = false

  override dispose(): void {
    this.newlyFollowed.close()
    super.dispose()
  }

  /** Loads anew if there is somebody whom the list lacks. */
  renew(): void {
    if (this.lacksSomebody) void this.reload()
  }

  protected override async getPagingData(pageIndex?: number): Promise<Result<Paging<T>>> {
    const { hasMovedUp } = this
    const isFirst = pageIndex === undefined
    // Whoever is unfollowed from now on may still be in the answer.
    this.hasMovedUp = false
    if (isFirst) this.lacksSomebody = false
    // The page that came last now ends with users whom nobody has seen.
    const isAgain = !isFirst && hasMovedUp
    const result = await super.getPagingData(isAgain ? pageIndex - 1 : pageIndex)
    if (result instanceof Failure) {
      this.hasMovedUp ||= hasMovedUp
      this.lacksSomebody ||= isFirst
    }
    return result
  }

  protected override hear(userId: number, isFollowed: boolean): void {
    if (this.has(userId)) this.hasMovedUp ||= !isFollowed
    else if (isFollowed) {
      this.lacksSomebody = true
      this.newlyFollowed.next()
    }
    super.hear(userId, isFollowed)
  }
}
