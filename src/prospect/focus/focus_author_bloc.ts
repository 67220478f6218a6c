/*
 * Loads the followed experts page by page and keeps them in step with follow and push changes made
 * elsewhere. `FollowedUsersBloc` is given the follow service, and this class adds the push changes
 * through the inherited `news`. Both kinds of change find their expert by id.
 */
import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { mapPage } from '#/framework/vq/map_page.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import type { IPushAuthorService } from '#/prospect/service/push_author_service.ts'

export interface FollowedAuthor extends AuthorModel {
  readonly userId: number
  readonly isFollowed: boolean
}

/** The experts whom the user follows. */
export class FocusAuthorBloc extends FollowedUsersBloc<FollowedAuthor> {
  private readonly service: IProspectRemoteService
  private readonly pushes: { unsubscribe(): void }

  constructor(
    service: IProspectRemoteService,
    followUserService: IFollowUserService,
    { pushAuthorStream }: IPushAuthorService,
  ) {
    super(FollowedUserType.prospect, followUserService)
    this.service = service
    // Tells only `isPush`, so a push change leaves `isFollowed` as it is.
    this.pushes = pushAuthorStream.subscribe(({ authorTagId, isPush }) =>
      this.news.tell(authorTagId, { isPush }),
    )
  }

  override dispose(): void {
    super.dispose()
    // The push service is not owned here, so the bloc only stops listening to it, whereas the
    // remote service is disposed of.
    this.pushes.unsubscribe()
    this.service.dispose()
  }

  protected async getPage(pageIndex?: number) {
    const result = await this.service.fetchFocusAuthorList(pageIndex)
    // The request is for followed experts, so each one starts as followed.
    return mapPage(result, (author) => ({ ...author, userId: author.id, isFollowed: true }))
  }
}
