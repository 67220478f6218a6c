/*
 * Connects the general list of followable users to predictors: the base class gets the guess kind
 * of follow, and its pages come from the function passed to the constructor.
 */
import { FollowableUsersBloc } from '#/account/bloc/followable_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { DataUserModel } from '#/guess/model/predictor_models.ts'

/** Predictors whom the user may follow. */
export class PredictorsBloc extends FollowableUsersBloc<DataUserModel> {
  protected readonly getPage: (pageIndex?: number) => Promise<Result<Paging<DataUserModel>>>

  constructor(
    followUserService: IFollowUserService,
    fetchPage: (pageIndex?: number) => Promise<Result<Paging<DataUserModel>>>,
  ) {
    super(FollowedUserType.guess, followUserService)
    // Set after `super` returns, so the base constructor can't fetch a page yet.
    this.getPage = fetchPage
  }
}
