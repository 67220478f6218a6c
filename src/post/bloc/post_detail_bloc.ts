import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

/** A whole post. Whether it is liked and its author followed, each reader is told anew. */
export abstract class PostDetailBloc<T extends { readonly author: AuthorModel }> extends RxContentBloc<T> {
  private readonly changes: Subscription

  constructor(currentUser: ICurrentUserService, { followUserController }: IFollowUserService) {
    super()
    this.changes = laterUserIds(currentUser).subscribe(() => this.onNewReader())
    this.changes.add(
      followUserController.subscribe(({ userId, kind = FollowedUserType.forum, isFollowed }) => {
        const post = this.content.value
        if (!post || post.author.userId !== userId || kind !== FollowedUserType.forum) return
        post.author.isFollowed = isFollowed
        this.content.next(post)
        this.onFollowed(post)
      }),
    )
  }

  /** The author of the post, or no longer. */
  protected onFollowed(_post: T): void {}

  protected onNewReader(): void {
    void this.load()
  }

  override dispose(): void {
    super.dispose()
    this.changes.unsubscribe()
  }
}
