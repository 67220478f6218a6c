/*
 * Loads the topics about one match, which is fixed when the bloc is created.
 */
import type { SportsType } from '#/core/type/sports_type.ts'
import type { MatchTopicListItemModel } from '#/forum/model/topic_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

export class MatchDetailsTopicBloc extends RxContentBloc<MatchTopicListItemModel[]> {
  private readonly sportsType: SportsType
  private readonly scheduleId: number
  private readonly service: IForumRemoteService

  constructor(sportsType: SportsType, scheduleId: number, service: IForumRemoteService) {
    super()
    this.sportsType = sportsType
    this.scheduleId = scheduleId
    this.service = service
  }

  /**
   * The bloc disposes the service it was given along with itself, so that service must not be
   * shared with code that outlives the bloc.
   */
  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }

  protected getContentData() {
    return this.service.getMatchTopicList(this.sportsType, this.scheduleId)
  }
}
