/*
 * Adapts two paged requests to the bloc for followed users that both classes extend. Predictors
 * are passed through as they come, while each prediction is first given the id of its predictor
 * and a follow flag. The request itself is handed in by the widget, which thereby settles the
 * language, the sport or the filter.
 */
import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { mapPage } from '#/framework/vq/map_page.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { GuessInfoModel } from '#/guess/model/prediction_models.ts'
import type { DataUserModel } from '#/guess/model/predictor_models.ts'

type FetchPage<T> = (pageIndex?: number) => Promise<Result<Paging<T>>>

/** The predictors whom the user follows. */
export class FollowedUserListBloc extends FollowedUsersBloc<DataUserModel> {
  protected readonly getPage: FetchPage<DataUserModel>

  constructor(followUserService: IFollowUserService, fetchPage: FetchPage<DataUserModel>) {
    super(FollowedUserType.guess, followUserService)
    // Set only after `super` returns, so no page can be requested during the base constructor.
    this.getPage = fetchPage
  }
}

export interface FollowedGuess extends GuessInfoModel {
  /** The id of the predictor. */
  readonly userId: number
  readonly isFollowed: boolean
}

/** The predictions of the predictors whom the user follows. */
export class FollowedGuessListBloc extends FollowedUsersBloc<FollowedGuess> {
  private readonly fetchPage: FetchPage<GuessInfoModel>

  constructor(followUserService: IFollowUserService, fetchPage: FetchPage<GuessInfoModel>) {
    // One predictor may have several predictions in the list, so an item is identified by its own
    // `key` and not by `userId`.
    super(FollowedUserType.guess, followUserService, ({ key }) => key)
    this.fetchPage = fetchPage
  }

  protected async getPage(pageIndex?: number): Promise<Result<Paging<FollowedGuess>>> {
    // The flag starts as true because the request is for followed predictors only. A prediction
    // whose user has id 7 gets `userId` 7; one without a user gets 0.
    return mapPage(await this.fetchPage(pageIndex), (guess) => ({
      ...guess,
      userId: guess.user?.userId ?? 0,
      isFollowed: true,
    }))
  }
}
