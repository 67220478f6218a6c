import type { TopicModel } from '#/forum/model/topic_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import type { TopicOrderType } from '#/forum/type/topic_order_type.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

/** The topics of a board, in one of their orders. */
export class BallPubTopicListBloc extends RxPagingBloc<TopicModel> {
  private readonly plateId: number
  private readonly order: TopicOrderType
  private readonly service: IForumRemoteService

  constructor(plateId: number, order: TopicOrderType, service: IForumRemoteService) {
    super(({ id }) => id)
    this.plateId = plateId
    this.order = order
    this.service = service
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }

  protected getPagingData(pageIndex?: number) {
    return this.service.getBallPubTopicPaging(this.plateId, this.order, pageIndex)
  }
}
