import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { PersonalHomePageModel } from '#/forum/model/user_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import type { Result } from '#/framework/vq/result.ts'
import { AuthorContentBloc } from '#/post/bloc/author_content_bloc.ts'

export class PersonalHomePageBloc extends AuthorContentBloc<PersonalHomePageModel, IForumRemoteService> {
  private readonly userId: number

  constructor(
    userId: number,
    service: IForumRemoteService,
    currentUser: ICurrentUserService,
    followUserService: IFollowUserService,
  ) {
    super(service, currentUser, followUserService)
    this.userId = userId
  }

  /**
   * Turns the notifications about the user's new topics on or off. The user is loaded again even if the answer is lost,
   * because the servers may have done it.
   */
  async pushUser(isPush: boolean): Promise<Result> {
    const result = await this.service.pushUser(this.userId, isPush)
    void this.load()
    return result
  }

  protected fetch() {
    return this.service.getPersonalHomepageInfo(this.userId)
  }

  protected authorsIn(person: PersonalHomePageModel) {
    return [person]
  }
}
