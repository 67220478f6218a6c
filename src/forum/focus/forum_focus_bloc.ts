import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { ForumFocusModel } from '#/forum/model/user_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { Failure } from '#/framework/vq/result.ts'
import { EventSubject } from '#/framework/vq/subject.ts'

/** The authors whom the user follows. */
export class ForumFocusBloc extends FollowedUsersBloc<ForumFocusModel> {
  readonly newlyFollowed = new EventSubject()
  private readonly service: IForumRemoteService
  private lacksSomebody = false

  constructor(service: IForumRemoteService, followUserService: IFollowUserService) {
    super(FollowedUserType.forum, followUserService)
    this.service = service
  }

  /** Loads anew if there is somebody whom the list lacks. */
  renew(): void {
    if (this.lacksSomebody) void this.reload()
  }

  override dispose(): void {
    super.dispose()
    this.newlyFollowed.close()
    this.service.dispose()
  }

  protected override onNewlyFollowed(): void {
    this.lacksSomebody = true
    this.newlyFollowed.next()
  }

  protected async getPage(pageIndex?: number) {
    const isFirst = pageIndex === undefined
    if (isFirst) this.lacksSomebody = false
    const result = await this.service.getFocusUserList(pageIndex)
    if (isFirst && result instanceof Failure) this.lacksSomebody = true
    return result
  }
}
