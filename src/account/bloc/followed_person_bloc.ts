import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { FollowNews } from '#/core/contract/follow_news.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { Result } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

interface Options<T> {
  /** The person's id. What kind of id it is depends on `kind`. */
  readonly userId: number
  readonly kind: FollowedUserType
  readonly fetch: () => Promise<Result<T>>
  readonly withFollow: (person: T, isFollowed: boolean) => T
  readonly currentUser: ICurrentUserService
  readonly followUserService: IFollowUserService
}

/**
 * The person whom a page is about, and whether the current user follows them. When another user logs in, the person
 * counts as not followed until the page has loaded them again.
 */
export class FollowedPersonBloc<T> extends RxContentBloc<T> {
  private readonly options: Options<T>
  private readonly news: FollowNews
  private readonly otherUsers: Subscription

  constructor(options: Options<T>) {
    super()
    this.options = options
    const { userId, kind, currentUser, followUserService } = options
    this.news = new FollowNews(kind, followUserService, (changedId) => {
      if (changedId === userId) this.change((person) => this.withNews(person))
    })
    this.otherUsers = laterUserIds(currentUser).subscribe(() =>
      this.change((person) => options.withFollow(person, false)),
    )
  }

  override dispose(): void {
    super.dispose()
    this.news.dispose()
    this.otherUsers.unsubscribe()
  }

  protected getContentData(): Promise<Result<T>> {
    return this.news.addTo(this.options.fetch(), (person) => this.withNews(person))
  }

  private withNews(person: T): T {
    const isFollowed = this.news.of(this.options.userId)?.isFollowed
    return isFollowed === undefined ? person : this.options.withFollow(person, isFollowed)
  }

  private change(convert: (person: T) => T): void {
    const person = this.content.value
    if (person) this.content.next(convert(person))
  }
}
