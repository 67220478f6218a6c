/*
 * Keeps the follow marks in a paged list up to date. News of a follow reaches `hear`, which
 * rewrites the loaded rows, while `withNews` lays the same news over a single row. A subclass
 * supplies only `getPage`; `getPagingData` wraps it.
 */
import { FollowNews } from '#/core/contract/follow_news.ts'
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
  protected readonly news: FollowNews<T>

  constructor(
    kind: FollowedUserType,
    followUserService: IFollowUserService,
    keyOf: (item: T) => unknown = ({ userId }) => userId,
  ) {
    super(keyOf)
    this.news = new FollowNews(kind, followUserService, (userId, news) => this.hear(userId, news))
  }

  override dispose(): void {
    this.news.dispose()
    super.dispose()
  }

  protected abstract getPage(pageIndex?: number): Promise<Result<Paging<T>>>

  protected getPagingData(pageIndex?: number): Promise<Result<Paging<T>>> {
    // No index means that the list starts afresh. News from before this request is dropped, since
    // the new answer already reflects it.
    if (pageIndex === undefined) this.news.forget()
    return this.getPage(pageIndex)
  }

  protected override withNews(user: T): T {
    const news = this.news.of(user.userId)
    return news ? { ...user, ...news } : user
  }

  /**
   * Maps the whole list, because one user can have several rows. The news itself is unused here,
   * but subclasses that override this method read it.
   */
  protected hear(userId: number, _news: Partial<T>): void {
    if (this.has(userId)) this.listItems.next(this.currentListItems.map((user) => this.withNews(user)))
  }

  protected has(userId: number): boolean {
    return this.currentListItems.some((user) => user.userId === userId)
  }
}
