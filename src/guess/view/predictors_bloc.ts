import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { mapPage } from '#/framework/vq/map_page.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { DataUserModel } from '#/guess/model/predictor_models.ts'

/** Predictors whom the user may follow. Where he does so on any other page, it shows here too. */
export class PredictorsBloc extends RxPagingBloc<DataUserModel> {
  private readonly fetchPage: (pageIndex?: number) => Promise<Result<Paging<DataUserModel>>>
  private readonly changes: { unsubscribe(): void }
  /** What was told since the last request, whose answer may be older. */
  private readonly news = new Map<number, boolean>()

  constructor(
    { followUserController }: IFollowUserService,
    fetchPage: (pageIndex?: number) => Promise<Result<Paging<DataUserModel>>>,
  ) {
    super(({ userId }) => userId)
    this.fetchPage = fetchPage
    this.changes = followUserController.subscribe(({ userId, isFollowed, kind }) => {
      if (kind !== undefined && kind !== FollowedUserType.guess) return
      this.news.set(userId, isFollowed)
      if (this.currentListItems.some((user) => user.userId === userId))
        this.listItems.next(this.currentListItems.map(this.withNews))
    })
  }

  override dispose(): void {
    this.changes.unsubscribe()
    super.dispose()
  }

  protected async getPagingData(pageIndex?: number): Promise<Result<Paging<DataUserModel>>> {
    this.news.clear()
    return mapPage(await this.fetchPage(pageIndex), this.withNews)
  }

  private readonly withNews = (user: DataUserModel): DataUserModel => {
    const isFollowed = this.news.get(user.userId)
    return isFollowed === undefined ? user : { ...user, isFollowed }
  }
}
