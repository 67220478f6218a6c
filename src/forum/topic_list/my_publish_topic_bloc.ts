import type { TopicModel } from '#/forum/model/topic_models.ts'
import { ForumPagingBloc } from '#/forum/service/forum_paging_bloc.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'

/** The user's own topics, also those that nobody else sees yet. */
export class MyPublishTopicBloc extends ForumPagingBloc<TopicModel> {
  constructor(service: IForumRemoteService) {
    super(service, ({ id }) => id)
  }

  protected getPagingData(pageIndex?: number) {
    return this.service.getMyPublishBallPub(pageIndex)
  }
}
