import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

interface FollowedUser {
  readonly userId: number
  readonly isFollowed: boolean
}

/** Whom the user follows, of one kind. A change on any page shows here too. */
export abstract class FollowedUsersBloc<T extends FollowedUser> extends RxPagingBloc<T> {
  private readonly changes: { unsubscribe(): void }
  /** Since the last page came somebody was unfollowed, and all behind him have moved up on the server. */
  private hasMovedUp = false

  constructor(kind: FollowedUserType, { followUserController }: IFollowUserService) {
    super(({ userId }) => userId)
    this.changes = followUserController.subscribe((change) => {
      if (change.kind === undefined || change.kind === kind) this.show(change.userId, change.isFollowed)
    })
  }

  override dispose(): void {
    this.changes.unsubscribe()
    super.dispose()
  }

  protected abstract getPage(pageIndex?: number): Promise<Result<Paging<T>>>

  /** The user now follows somebody who isn't in the list. */
  protected onNewlyFollowed(): void {}

  protected async getPagingData(pageIndex?: number): Promise<Result<Paging<T>>> {
    const { hasMovedUp } = this
    // Whoever is unfollowed from now on may still be in the answer.
    this.hasMovedUp = false
    // The page that came last now ends with users whom nobody has seen.
    const isAgain = pageIndex !== undefined && hasMovedUp
    const result = await this.getPage(isAgain ? pageIndex - 1 : pageIndex)
    if (result instanceof Failure) this.hasMovedUp ||= hasMovedUp
    return result
  }

  private show(userId: number, isFollowed: boolean): void {
    const users = this.currentListItems
    if (users.some((user) => user.userId === userId)) {
      this.hasMovedUp ||= !isFollowed
      this.listItems.next(users.map((user) => (user.userId === userId ? { ...user, isFollowed } : user)))
    } else if (isFollowed) this.onNewlyFollowed()
  }
}
