import { type FollowableUser, FollowableUsersBloc } from '#/account/bloc/followable_users_bloc.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { EventSubject } from '#/framework/vq/subject.ts'

/** The users of one kind whom the current user follows, or what those users write. */
export abstract class FollowedUsersBloc<T extends FollowableUser> extends FollowableUsersBloc<T> {
  /**
   * Tells that the user now follows somebody who is missing in this list. `useRenewAtTop` then loads the list again.
   */
  readonly newlyFollowed = new EventSubject()
  /**
   * How many rows belong to users who were unfollowed since the last page came. On the server, all rows behind them
   * have moved up by as many places.
   */
  private goneCount = 0
  private pageSize = 1
  private lacksSomebody = false

  override dispose(): void {
    this.newlyFollowed.close()
    super.dispose()
  }

  /** Loads the list again if a newly followed user is missing in it. */
  renew(): void {
    if (this.lacksSomebody) void this.reload()
  }

  protected override async getPagingData(pageIndex?: number): Promise<Result<Paging<T>>> {
    const { goneCount } = this
    const isFirst = pageIndex === undefined
    // Counts from 0 again before the request: its answer may still contain users who are unfollowed from now on.
    this.goneCount = 0
    if (isFirst) this.lacksSomebody = false
    // Rows have moved up into pages that were loaded before. Those pages are asked for again, or their new last rows
    // would be skipped.
    const pagesBack = Math.ceil(goneCount / this.pageSize)
    const result = await super.getPagingData(isFirst ? undefined : Math.max(pageIndex - pagesBack, 1))
    if (result instanceof Failure) {
      // The former list stays, whichever page of the reload has failed. A row that comes twice is listed once.
      this.goneCount = this.countRows(({ isFollowed }) => !isFollowed)
      this.lacksSomebody ||= this.isOutdated
    } else if (isFirst) this.pageSize = result.data.items.length || 1
    return result
  }

  protected override hear(userId: number, news: Partial<T>): void {
    if (this.has(userId)) {
      if (news.isFollowed === false) this.goneCount += this.countRows((row) => row.userId === userId)
    } else if (news.isFollowed) {
      this.lacksSomebody = true
      this.newlyFollowed.next()
    }
    super.hear(userId, news)
  }

  private countRows(isMeant: (row: T) => boolean): number {
    return this.currentListItems.filter(isMeant).length
  }
}
