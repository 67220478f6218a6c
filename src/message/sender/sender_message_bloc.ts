/*
 * Loads the messages of one channel and keeps them in step with what the settings page does to
 * that channel. A successful load is announced on the shared subject as read. The same subject
 * brings news of a clearing, which empties the shown list, and of a change with an unknown
 * outcome, which loads it again.
 */
import type { Subscription } from 'rxjs'
import type { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { Success } from '#/framework/vq/result.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { MessageListModel } from '#/message/model/message_models.ts'
import type { SenderMessageSettingChangeModel } from '#/message/model/sender_message_setting_change_model.ts'
import type { IMessageRemoteService } from '#/message/service/message_remote_service.ts'

/** The messages of one sender. */
export class SenderMessageBloc extends RxContentBloc<MessageListModel> {
  private readonly channelId: number
  private readonly service: IMessageRemoteService
  private readonly redDots: IRedDotService
  private readonly changes: EventSubject<SenderMessageSettingChangeModel>
  private readonly subscription: Subscription

  constructor(
    channelId: number,
    service: IMessageRemoteService,
    redDots: IRedDotService,
    changes: EventSubject<SenderMessageSettingChangeModel>,
  ) {
    super()
    this.channelId = channelId
    this.service = service
    this.redDots = redDots
    this.changes = changes
    this.subscription = changes.subscribe((change) => this.updateContent(change))
  }

  protected async getContentData() {
    const result = await this.service.getSenderMessageList(this.channelId)
    if (result instanceof Success) {
      this.redDots.refresh()
      // The sender list reloads on this event. It also comes back to this bloc's own subscription,
      // where `updateContent` drops it for having neither `isCleared` nor `isUnsure`. Answering it
      // with a load would go round forever.
      this.changes.next({ channelId: this.channelId, isRead: true })
    }
    return result
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
    // The subject is shared and outlives this bloc, which would otherwise go on receiving changes.
    this.subscription.unsubscribe()
  }

  private updateContent({ channelId, isCleared, isUnsure }: SenderMessageSettingChangeModel): void {
    if (channelId !== this.channelId || !(isCleared || isUnsure)) return
    const { value: shown } = this.content
    // The copy keeps the sender's name, which the page shows as its title. Before the first load
    // there is nothing to empty.
    if (isCleared && shown) this.content.next({ ...shown, messageList: [] })
    // A load that is still running may have read the messages before the change.
    if (isUnsure || this.contentProgress.value instanceof InProgress) void this.load(() => {})
  }
}
