/*
 * Pages through the comments of one user. The base class gets `keyOfComment` to tell comments
 * apart by topic title, addressee and text, so two comments that agree in all three have the same
 * key.
 */
import type { TopicCommentModel } from '#/forum/model/user_models.ts'
import { ForumPagingBloc } from '#/forum/service/forum_paging_bloc.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'

/** What a user has commented. */
export class TopicCommentBloc extends ForumPagingBloc<TopicCommentModel> {
  private readonly userId: number

  constructor(userId: number, service: IForumRemoteService) {
    super(service, keyOfComment)
    this.userId = userId
  }

  /**
   * The index goes to the service as it is, even when undefined.
   */
  protected getPagingData(pageIndex?: number) {
    return this.service.getPersonalHomepageTopicComment(this.userId, pageIndex)
  }
}

/** They come without a number. */
export const keyOfComment = ({ topicTitle, toUserName, content }: TopicCommentModel) =>
  [topicTitle, toUserName, content].join('\n')
