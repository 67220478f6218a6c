/*
 * Supplies the paged list of followed forum authors. The base class gets the forum's
 * `FollowedUserType` and the follow service, while `getPage` fetches the pages from the forum
 * service.
 */
import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { ForumFocusModel } from '#/forum/model/user_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'

/** The authors whom the user follows. */
export class ForumFocusBloc extends FollowedUsersBloc<ForumFocusModel> {
  private readonly service: IForumRemoteService

  constructor(service: IForumRemoteService, followUserService: IFollowUserService) {
    super(FollowedUserType.forum, followUserService)
    this.service = service
  }

  /**
   * The bloc disposes the service it was given, so that instance must not be shared with anything
   * that outlives the bloc.
   */
  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }

  protected getPage(pageIndex?: number) {
    return this.service.getFocusUserList(pageIndex)
  }
}
