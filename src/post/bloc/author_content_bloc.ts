import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

/**
 * Loads content together with its authors. It loads again when another user logs in, because the server also says which
 * of the authors the user follows.
 */
export abstract class AuthorContentBloc<T, S extends IDispose> extends RxContentBloc<T> {
  protected readonly service: S
  private readonly changes: Subscription

  constructor(service: S, currentUser: ICurrentUserService, { followUserController }: IFollowUserService) {
    super()
    this.service = service
    let readerId = currentUser.user.value?.userId
    this.changes = laterUserIds(currentUser).subscribe((userId) => {
      void this.load()
      if (readerId !== undefined || !this.isForAll) this.content.next(undefined)
      readerId = userId
    })
    this.changes.add(
      followUserController.subscribe(({ userId, kind = FollowedUserType.forum, isFollowed }) => {
        const content = this.content.value
        if (content === undefined || kind !== FollowedUserType.forum) return
        const author = this.authorsIn(content).find((it) => it.userId === userId)
        if (!author) return
        author.isFollowed = isFollowed
        this.content.next(content)
        this.onFollowed(content)
      }),
    )
  }

  override dispose(): void {
    super.dispose()
    this.changes.unsubscribe()
    this.service.dispose()
  }

  protected abstract authorsIn(content: T): readonly AuthorModel[]

  /**
   * Whether all users see the same text. If so, a guest who logs in keeps the text on the screen while it loads again.
   */
  protected get isForAll(): boolean {
    return true
  }

  /** Called after the user has followed or unfollowed one of the authors. */
  protected onFollowed(_content: T): void {}
}
