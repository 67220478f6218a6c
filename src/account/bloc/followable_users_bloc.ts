import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

export interface FollowableUser {
  readonly userId: number
  readonly isFollowed: boolean
}

/**
 * A list of users of one kind, or of what they write, that shows whom the current user follows. A follow on any other
 * page shows here too.
 */
export abstract class FollowableUsersBloc<T extends FollowableUser> extends RxPagingBloc<T> {
  private readonly changes: { unsubscribe(): void }
  /**
   * What changed about users since the list was last asked for. Pages that come later may be older than these changes.
   */
  private readonly news = new Map<number, Partial<T>>()

  constructor(
    kind: FollowedUserType,
    { followUserController }: IFollowUserService,
    keyOf: (item: T) => unknown = ({ userId }) => userId,
  ) {
    super(keyOf)
    this.changes = followUserController.subscribe((change) => {
      if (change.kind === undefined || change.kind === kind) this.hear(change.userId, change.isFollowed)
    })
  }

  override dispose(): void {
    this.changes.unsubscribe()
    super.dispose()
  }

  protected abstract getPage(pageIndex?: number): Promise<Result<Paging<T>>>

  protected getPagingData(pageIndex?: number): Promise<Result<Paging<T>>> {
    if (pageIndex === undefined) this.news.clear()
    return this.getPage(pageIndex)
  }

  protected override withNews(user: T): T {
    const news = this.news.get(user.userId)
    return news ? { ...user, ...news } : user
  }

  protected hear(userId: number, isFollowed: boolean): void {
    this.tell(userId, { isFollowed } as Partial<T>)
  }

  /** Changes what the list shows about a user. */
  protected tell(userId: number, news: Partial<T>): void {
    this.news.set(userId, { ...this.news.get(userId), ...news })
    if (this.has(userId)) this.listItems.next(this.currentListItems.map((user) => this.withNews(user)))
  }

  protected has(userId: number): boolean {
    return this.currentListItems.some((user) => user.userId === userId)
  }
}
