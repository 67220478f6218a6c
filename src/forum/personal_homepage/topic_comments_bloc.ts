import type { TopicCommentModel } from '#/forum/model/user_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

/** The comments have no id. Their text doesn't identify them: people write the same word many times under one topic. */
export const contentOf = ({ topicTitle, toUserName, content }: TopicCommentModel): string =>
  [topicTitle, toUserName, content].join('\n')

/** What a user has written under topics. */
export class TopicCommentsBloc extends RxPagingBloc<TopicCommentModel> {
  private readonly service: Pick<IForumRemoteService, 'getPersonalHomepageTopicComment'>
  private readonly userId: number

  constructor(service: Pick<IForumRemoteService, 'getPersonalHomepageTopicComment'>, userId: number) {
    super()
    this.service = service
    this.userId = userId
  }

  protected getPagingData(pageIndex?: number) {
    return this.service.getPersonalHomepageTopicComment(this.userId, pageIndex)
  }

  /** A new comment moves the others towards the next page. That page then begins with what the list ends with. */
  protected override unlisted(items: readonly TopicCommentModel[], list: readonly TopicCommentModel[]) {
    const listed = list.map(contentOf)
    const further = items.map(contentOf)
    let overlap = Math.min(listed.length, further.length)
    while (!listed.slice(listed.length - overlap).every((content, index) => content === further[index]))
      overlap--
    return items.slice(overlap)
  }
}
