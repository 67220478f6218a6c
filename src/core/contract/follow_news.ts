import type { Subscription } from 'rxjs'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'

/** What can be told of a user beside their data. */
interface Follow {
  readonly isFollowed: boolean
}

/**
 * What a bloc has been told of the users of one kind since it sent its request. The answer may be older, so this counts
 * more than the answer.
 */
export class FollowNews<T extends Follow = Follow> implements IDispose {
  private readonly told = new Map<number, Partial<T>>()
  private readonly onNews: (userId: number, news: Partial<T>) => void
  private readonly follows: Subscription

  /** `onNews` puts into the content what `of` tells of the user. */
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

  /** Nothing where the answer holds. */
  of(userId: number): Partial<T> | undefined {
    return this.told.get(userId)
  }

  /** For what else changes with a tap, such as whether the user hears of each new article. */
  tell(userId: number, news: Partial<T>): void {
    this.told.set(userId, { ...this.told.get(userId), ...news })
    this.onNews(userId, news)
  }

  /** The answer to a request that has just been sent, after `withNews` has put in what was told until it came. */
  async addTo<D>(request: Promise<Result<D>>, withNews: (data: D) => D): Promise<Result<D>> {
    this.forget()
    const result = await request
    return result instanceof Failure ? result : new Success(withNews(result.data), result.message)
  }

  /** For a request that is sent now: its answer will know all that was told before. */
  forget(): void {
    this.told.clear()
  }

  dispose(): void {
    this.follows.unsubscribe()
  }
}
