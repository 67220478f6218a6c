import type { Subscription } from 'rxjs'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'

interface Follow {
  readonly isFollowed: boolean
}

/**
 * The follows and unfollows of one kind of user since a bloc sent its last request. The answer may be older than they
 * are, so the bloc puts them into it.
 */
export class FollowNews<T extends Follow = Follow> implements IDispose {
  private readonly told = new Map<number, Partial<T>>()
  private readonly onNews: (userId: number, news: Partial<T>) => void
  private readonly follows: Subscription

  /** `onNews` is called after each change, to update what is already shown. */
  constructor(
    kind: FollowedUserType,
    { followUserController }: IFollowUserService,
    onNews: (userId: number, news: Partial<T>) => void,
  ) {
    this.onNews = onNews
    this.follows = followUserController.subscribe((change) => {
      const { isFollowed } = change
      if ((change.kind ?? kind) === kind) this.tell(change.userId, { isFollowed } as Partial<T>)
    })
  }

  /** What has changed about this user. Undefined if the answer is still right. */
  of(userId: number): Partial<T> | undefined {
    return this.told.get(userId)
  }

  /** Records another change, for example that the current user gets a message about each new article. */
  tell(userId: number, news: Partial<T>): void {
    this.told.set(userId, { ...this.told.get(userId), ...news })
    this.onNews(userId, news)
  }

  /** Takes a request that has just been sent. `withNews` puts into its answer what changes until it comes. */
  async addTo<D>(request: Promise<Result<D>>, withNews: (data: D) => D): Promise<Result<D>> {
    this.forget()
    const result = await request
    return result instanceof Failure ? result : new Success(withNews(result.data), result.message)
  }

  /** Call it when a request is sent: its answer will include all earlier changes. */
  forget(): void {
    this.told.clear()
  }

  dispose(): void {
    this.follows.unsubscribe()
  }
}
