import { type FollowableUser, FollowableUsersBloc } from '#/account/bloc/followable_users_bloc.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { EventSubject } from '#/framework/vq/subject.ts'

/** Whom the user follows, of one kind, or what they write. */
export abstract class FollowedUsersBloc<T extends FollowableUser> extends FollowableUsersBloc<T> {
  /** The user now follows somebody whom the list lacks: see `useRenewAtTop`. */
  readonly newlyFollowed = new EventSubject()
  /** Rows of users who were unfollowed since the last page came: all behind them have moved up on the server. */
  private goneCount = 0
  private pageSize = 1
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
    const { goneCount } = this
    const isFirst = pageIndex === undefined
    // Whoever is unfollowed from now on may still be in the answer.
    this.goneCount = 0
    if (isFirst) this.lacksSomebody = false
    // The pages that came last now end with rows that nobody has seen.
    const pagesBack = Math.ceil(goneCount / this.pageSize)
    const result = await super.getPagingData(isFirst ? undefined : Math.max(pageIndex - pagesBack, 1))
    if (result instanceof Failure) {
      // Whichever page of a reload has failed, the former list stays. What comes twice isn't listed twice.
      this.goneCount = this.countRows(({ isFollowed }) => !isFollowed)
      this.lacksSomebody ||= this.isOutdated
    } else if (isFirst) this.pageSize = result.data.items.length || 1
    return result
  }

  protected override hear(userId: number, isFollowed: boolean): void {
    if (this.has(userId)) {
      if (!isFollowed) this.goneCount += this.countRows((row) => row.userId === userId)
    } else if (isFollowed) {
      this.lacksSomebody = true
      this.newlyFollowed.next()
    }
    super.hear(userId, isFollowed)
  }

  private countRows(isMeant: (row: T) => boolean): number {
    return this.currentListItems.filter(isMeant).length
  }
}
