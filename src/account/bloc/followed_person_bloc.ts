import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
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
  private readonly changes: Subscription
  /** What another page has told about the follow since the person was asked for. The answer may be older. */
  private heard?: boolean

  constructor(options: Options<T>) {
    super()
    this.options = options
    const { userId, kind, currentUser, followUserService } = options
    this.changes = followUserService.followUserController.subscribe((change) => {
      if (change.userId !== userId || (change.kind ?? kind) !== kind) return
      this.heard = change.isFollowed
      this.show(change.isFollowed)
    })
    this.changes.add(laterUserIds(currentUser).subscribe(() => this.show(false)))
  }

  override dispose(): void {
    super.dispose()
    this.changes.unsubscribe()
  }

  protected async getContentData(): Promise<Result<T>> {
    this.heard = undefined
    const result = await this.options.fetch()
    if (!(result instanceof Success) || this.heard === undefined) return result
    return new Success(this.options.withFollow(result.data, this.heard))
  }

  private show(isFollowed: boolean): void {
    const person = this.content.value
    if (person) this.content.next(this.options.withFollow(person, isFollowed))
  }
}
