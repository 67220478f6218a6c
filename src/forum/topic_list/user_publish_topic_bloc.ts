/*
 * Loads the published topics of one user page by page, and tells them apart by id.
 */
import type { TopicModel } from '#/forum/model/topic_models.ts'
import { ForumPagingBloc } from '#/forum/service/forum_paging_bloc.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'

/** The topics of a user, as others see them. */
export class UserPublishTopicBloc extends ForumPagingBloc<TopicModel> {
  private readonly userId: number

  /**
   * The user id is set only after the base constructor has finished, so that constructor must not
   * ask for a page yet.
   */
  constructor(userId: number, service: IForumRemoteService) {
    super(service, ({ id }) => id)
    this.userId = userId
  }

  protected getPagingData(pageIndex?: number) {
    return this.service.getUserPublishPaging(this.userId, pageIndex)
  }
}
