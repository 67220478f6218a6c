import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { FollowNews } from '#/core/contract/follow_news.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Result } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

/**
 * Loads content together with its authors. It loads again when another user logs in, because the server also says which
 * of the authors the user follows.
 */
export abstract class AuthorContentBloc<T, S extends IDispose> extends RxContentBloc<T> {
  protected readonly service: S
  private readonly news: FollowNews
  private readonly readers: Subscription

  constructor(service: S, currentUser: ICurrentUserService, followUserService: IFollowUserService) {
    super()
    this.service = service
    let readerId = currentUser.user.value?.userId
    this.readers = laterUserIds(currentUser).subscribe((userId) => {
      void this.load()
      if (readerId !== undefined || !this.isForAll) this.content.next(undefined)
      readerId = userId
    })
    this.news = new FollowNews(FollowedUserType.forum, followUserService, () => {
      const content = this.content.value
      if (content !== undefined && this.takeNews(content)) this.content.next(content)
    })
  }

  override dispose(): void {
    super.dispose()
    this.readers.unsubscribe()
    this.news.dispose()
    this.service.dispose()
  }

  protected abstract fetch(): Promise<Result<T>>

  protected abstract authorsIn(content: T): readonly AuthorModel[]

  /**
   * Whether all users see the same text. If so, a guest who logs in keeps the text on the screen while it loads again.
   */
  protected get isForAll(): boolean {
    return true
  }

  /** Called after the user has followed or unfollowed one of the authors. */
  protected onFollowed(_content: T): void {}

  protected getContentData(): Promise<Result<T>> {
    return this.news.addTo(this.fetch(), (content) => {
      this.takeNews(content)
      return content
    })
  }

  /** Returns whether the content has changed. */
  private takeNews(content: T): boolean {
    const changed = this.authorsIn(content).filter(({ userId, isFollowed }) => {
      const news = this.news.of(userId)
      return news && news.isFollowed !== isFollowed
    })
    for (const author of changed) author.isFollowed = !author.isFollowed
    if (changed.length > 0) this.onFollowed(content)
    return changed.length > 0
  }
}
