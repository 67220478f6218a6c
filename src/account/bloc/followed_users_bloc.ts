import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

interface FollowedUser {
  readonly userId: number
  readonly isFollowed: boolean
}

/** Whom the user follows, of one kind, or what they write. A change on any page shows here too. */
export abstract class FollowedUsersBloc<T extends FollowedUser> extends RxPagingBloc<T> {
  /** The user now follows somebody whom the list lacks: see `useRenewAtTop`. */
  readonly newlyFollowed = new EventSubject()
  private readonly changes: { unsubscribe(): void }
  /** What was told of users since the last request, whose answer may be older. */
  private readonly news = new Map<number, Partial<T>>()
  /** Since the last page came somebody was unfollowed, and all behind him have moved up on the server. */
  private hasMovedUp = false
  private lacksSomebody = false

  constructor(
    kind: FollowedUserType,
    { followUserController }: IFollowUserService,
    keyOf: (item: T) => unknown = ({ userId }) => userId,
  ) {
    super(keyOf)
    this.changes = followUserController.subscribe((change) => {
      if (change.kind === undefined || change.kind === kind) this.show(change.userId, change.isFollowed)
    })
  }

  override dispose(): void {
    this.changes.unsubscribe()
    this.newlyFollowed.close()
    super.dispose()
  }

  /** Loads anew if there is somebody whom the list lacks. */
  renew(): void {
    if (this.lacksSomebody) void this.reload()
  }

  protected abstract getPage(pageIndex?: number): Promise<Result<Paging<T>>>

  protected async getPagingData(pageIndex?: number): Promise<Result<Paging<T>>> {
    const { hasMovedUp } = this
    const isFirst = pageIndex === undefined
    // Whoever is unfollowed from now on may still be in the answer.
    this.hasMovedUp = false
    this.news.clear()
    if (isFirst) this.lacksSomebody = false
    // The page that came last now ends with users whom nobody has seen.
    const isAgain = !isFirst && hasMovedUp
    const result = await this.getPage(isAgain ? pageIndex - 1 : pageIndex)
    if (result instanceof Failure) {
      this.hasMovedUp ||= hasMovedUp
      this.lacksSomebody ||= isFirst
    } else result.data.setItems(result.data.items.map((user) => ({ ...user, ...this.news.get(user.userId) })))
    return result
  }

  /** Changes what the list says of a user. */
  protected tell(userId: number, news: Partial<T>): void {
    this.news.set(userId, { ...this.news.get(userId), ...news })
    if (this.has(userId))
      this.listItems.next(
        this.currentListItems.map((user) => (user.userId === userId ? { ...user, ...news } : user)),
      )
  }

  private has(userId: number): boolean {
    return this.currentListItems.some((user) => user.userId === userId)
  }

  private show(userId: number, isFollowed: boolean): void {
    if (this.has(userId)) this.hasMovedUp ||= !isFollowed
    else if (isFollowed) {
      this.lacksSomebody = true
      this.newlyFollowed.next()
    }
    this.tell(userId, { isFollowed } as Partial<T>)
  }
}
