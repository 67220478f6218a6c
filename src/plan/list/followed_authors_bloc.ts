/*
 * Feeds the list of followed authors page by page. The base class is told to deal with follows of
 * the plan type, and getPage supplies it with authors in the shape that it needs.
 */
import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { mapPage } from '#/framework/vq/map_page.ts'
import type { AuthorModel } from '#/plan/model/planner_models.ts'
import type { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'

interface FollowedAuthor extends AuthorModel {
  readonly userId: number
  readonly isFollowed: boolean
}

/** The authors of plans whom the user follows. */
export class FollowedAuthorsBloc extends FollowedUsersBloc<FollowedAuthor> {
  private readonly service: IPlanRemoteService

  constructor(service: IPlanRemoteService, followUserService: IFollowUserService) {
    super(FollowedUserType.plan, followUserService)
    this.service = service
  }

  override dispose(): void {
    // This bloc also disposes the plan service it was given, so that service must not be shared
    // with anything that outlives it.
    super.dispose()
    this.service.dispose()
  }

  protected async getPage(pageIndex?: number) {
    const result = await this.service.fetchFollowAuthors(pageIndex)
    // The fetched authors are taken as followed, and their id doubles as the user id.
    return mapPage(result, (author) => ({ ...author, userId: author.id, isFollowed: true }))
  }
}
