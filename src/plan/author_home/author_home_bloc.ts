/*
 * Pages through one author's plans and keeps a second bloc for the author beside them, so that
 * each has its own content and its own failures. A request without a page index also starts the
 * author's load, while later pages leave the author alone. Both use the same remote service, which
 * is disposed of after them.
 */
import { FollowedPersonBloc } from '#/account/bloc/followed_person_bloc.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { PlanOfAuthorModel } from '#/plan/model/plan_models.ts'
import type { AuthorModel } from '#/plan/model/planner_models.ts'
import type { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'

/**
 * The plans of an author. The author's own data loads together with the first page of plans, and neither waits for the
 * other.
 */
export class AuthorHomeBloc extends RxPagingBloc<PlanOfAuthorModel> {
  readonly author: FollowedPersonBloc<AuthorModel>
  private readonly authorId: number
  private readonly service: IPlanRemoteService

  constructor(
    authorId: number,
    service: IPlanRemoteService,
    currentUser: ICurrentUserService,
    followUserService: IFollowUserService,
  ) {
    super(({ periodId }) => periodId)
    this.authorId = authorId
    this.service = service
    this.author = new FollowedPersonBloc({
      userId: authorId,
      kind: FollowedUserType.plan,
      fetch: () => service.fetchAuthorInfo(authorId),
      // Copies the author, so whoever holds the earlier object keeps its old flag.
      withFollow: (author, isFocus) => ({ ...author, isFocus }),
      currentUser,
      followUserService,
    })
  }

  /**
   * Disposes of the service handed to the constructor as well, so the caller gives up its
   * ownership.
   */
  override dispose(): void {
    super.dispose()
    this.author.dispose()
    this.service.dispose()
  }

  protected getPagingData(pageIndex?: number) {
    // Compares with undefined, not with a falsy value: an index of 0 would not load the author
    // again.
    if (pageIndex === undefined) void this.author.load()
    return this.service.fetchHistoryPlans(this.authorId, pageIndex)
  }
}
