/*
 * Loads a single number for the match that the sport and the schedule id name together. The base
 * class decides when to fetch.
 */
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

/** How many topics there are about a match. */
export class MatchInfoBloc extends RxContentBloc<number> {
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
   * The bloc owns its service and ends it here, so the service must not be shared with something
   * that lives longer.
   */
  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }

  protected getContentData() {
    return this.service.getTopicCount(this.sportsType, this.scheduleId)
  }
}
