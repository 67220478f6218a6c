import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { UserHomeModel } from '#/guess/model/predictor_models.ts'

interface Services {
  currentUser: ICurrentUserService
  followUserService: IFollowUserService
}

/** Who a predictor is, and how he ranks in a sport. */
export class UserHomeInfoBloc extends RxContentBloc<UserHomeModel> {
  private readonly fetch: () => Promise<Result<UserHomeModel>>
  private readonly changes: Subscription
  /** What other pages have told since he was asked for: his answer may be older. */
  private heard?: boolean

  constructor(
    userId: number,
    fetch: () => Promise<Result<UserHomeModel>>,
    { currentUser, followUserService }: Services,
  ) {
    super()
    this.fetch = fetch
    this.changes = followUserService.followUserController.subscribe((model) => {
      if (model.userId !== userId || (model.kind ?? FollowedUserType.guess) !== FollowedUserType.guess) return
      this.heard = model.isFollowed
      this.show(model.isFollowed)
    })
    this.changes.add(laterUserIds(currentUser).subscribe(() => this.show(false)))
  }

  override dispose(): void {
    super.dispose()
    this.changes.unsubscribe()
  }

  protected async getContentData(): Promise<Result<UserHomeModel>> {
    this.heard = undefined
    const result = await this.fetch()
    if (!(result instanceof Success) || this.heard === undefined) return result
    return new Success({ ...result.data, isFollowed: this.heard })
  }

  private show(isFollowed: boolean): void {
    const home = this.content.value
    if (home) this.content.next({ ...home, isFollowed })
  }
}
