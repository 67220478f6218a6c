import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { mapPage } from '#/framework/vq/map_page.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import type { GuessInfoModel } from '#/guess/model/prediction_models.ts'
import type { DataUserModel } from '#/guess/model/predictor_models.ts'

type FetchPage<T> = (pageIndex?: number) => Promise<Result<Paging<T>>>

/** The predictors whom the user follows. */
export class FollowedUserListBloc extends FollowedUsersBloc<DataUserModel> {
  protected readonly getPage: FetchPage<DataUserModel>

  constructor(followUserService: IFollowUserService, fetchPage: FetchPage<DataUserModel>) {
    super(FollowedUserType.guess, followUserService)
    this.getPage = fetchPage
  }
}

export interface FollowedGuess extends GuessInfoModel {
  /** The predictor's. */
  readonly userId: number
  readonly isFollowed: boolean
}

/** What they predict. */
export class FollowedGuessListBloc extends FollowedUsersBloc<FollowedGuess> {
  /** The list stands there anew from its top on: the user has seen what was new. */
  readonly renewed = new EventSubject()
  private readonly fetchPage: FetchPage<GuessInfoModel>
  private isRenewing = false

  constructor(followUserService: IFollowUserService, fetchPage: FetchPage<GuessInfoModel>) {
    super(FollowedUserType.guess, followUserService, ({ key }) => key)
    this.fetchPage = fetchPage
    // Only the newest load completes.
    this.pagingProgress.subscribe((progress) => {
      if (!(progress instanceof Complete)) return
      if (this.isRenewing && progress.result instanceof Success) this.renewed.next()
      this.isRenewing = false
    })
  }

  override dispose(): void {
    super.dispose()
    this.renewed.close()
  }

  protected async getPage(pageIndex?: number): Promise<Result<Paging<FollowedGuess>>> {
    if (pageIndex === undefined) this.isRenewing = true
    return mapPage(await this.fetchPage(pageIndex), (guess) => ({
      ...guess,
      userId: guess.user?.userId ?? 0,
      isFollowed: true,
    }))
  }
}
