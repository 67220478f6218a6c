/*
 * Loads the replies page by page and, after each page that arrives, lets the rest of the app know
 * that they now count as read. The base class gets its pages from `getPagingData`.
 */
import type { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { Success } from '#/framework/vq/result.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { CommentReplyModel } from '#/message/model/comment_reply_model.ts'
import type { SenderMessageSettingChangeModel } from '#/message/model/sender_message_setting_change_model.ts'
import type { IMessageRemoteService } from '#/message/service/message_remote_service.ts'

/** The replies of other users to the current user's topics and comments. */
export class CommentBloc extends RxPagingBloc<CommentReplyModel> {
  private readonly service: IMessageRemoteService
  private readonly redDots: IRedDotService
  private readonly changes: EventSubject<SenderMessageSettingChangeModel>

  constructor(
    service: IMessageRemoteService,
    redDots: IRedDotService,
    changes: EventSubject<SenderMessageSettingChangeModel>,
  ) {
    super(({ commentId }) => commentId)
    this.service = service
    this.redDots = redDots
    this.changes = changes
  }

  protected async getPagingData(pageIndex?: number) {
    const result = await this.service.getCommentPaging(pageIndex)
    if (result instanceof Success) {
      // Only a success marks the replies as read, so a failed load leaves the red dots alone and
      // sends no event.
      this.redDots.refresh()
      this.changes.next({ isRead: true })
    }
    return result
  }

  override dispose(): void {
    super.dispose()
    // The bloc ends the service that it was given, so no one else may share that instance.
    // `redDots` and `changes` stay in use.
    this.service.dispose()
  }
}
