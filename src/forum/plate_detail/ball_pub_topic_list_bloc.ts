/*
 * Pages through the topics of one board. Board and order are fixed at construction, so showing
 * another order takes another bloc.
 */
import type { TopicModel } from '#/forum/model/topic_models.ts'
import { ForumPagingBloc } from '#/forum/service/forum_paging_bloc.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import type { TopicOrderType } from '#/forum/type/topic_order_type.ts'

/** The topics of a board, in one of their orders. */
export class BallPubTopicListBloc extends ForumPagingBloc<TopicModel> {
  private readonly plateId: number
  private readonly order: TopicOrderType

  constructor(plateId: number, order: TopicOrderType, service: IForumRemoteService) {
    // Topics are identified by their id.
    super(service, ({ id }) => id)
    this.plateId = plateId
    this.order = order
  }

  protected getPagingData(pageIndex?: number) {
    return this.service.getBallPubTopicPaging(this.plateId, this.order, pageIndex)
  }
}
