import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

/** What authors write, or what is told of them. Whom of them he follows, each reader is told anew. */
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

  /** Whoever logs in keeps what he was reading, unless it may be another text for him. */
  protected get isForAll(): boolean {
    return true
  }

  /** One of the authors, or no longer. */
  protected onFollowed(_content: T): void {}
}
