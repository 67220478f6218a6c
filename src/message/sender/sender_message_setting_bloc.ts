/*
 * Holds the details of one sender and sends the user's changes to the server. The public setters
 * start a request and leave the rest to `change`, which updates the own content and tells the
 * shared subject once the answer is known.
 */
import { isRefusal } from '#/core/http/to_result.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { SenderDetailModel } from '#/message/model/message_models.ts'
import type { SenderMessageSettingChangeModel } from '#/message/model/sender_message_setting_change_model.ts'
import type { IMessageRemoteService } from '#/message/service/message_remote_service.ts'

/** A sender, with the user's settings for their messages. Each change is also told to the pages below. */
export class SenderMessageSettingBloc extends RxContentBloc<SenderDetailModel> {
  private readonly channelId: number
  private readonly service: IMessageRemoteService
  private readonly changes: EventSubject<SenderMessageSettingChangeModel>

  constructor(
    channelId: number,
    service: IMessageRemoteService,
    changes: EventSubject<SenderMessageSettingChangeModel>,
  ) {
    super()
    this.channelId = channelId
    this.service = service
    this.changes = changes
  }

  protected getContentData() {
    return this.service.getSenderDetail(this.channelId)
  }

  setIsStick(isStick: boolean): Promise<Result> {
    // The same value goes out under two names: `isStick` for the listeners and `isTop` for the
    // details shown here.
    return this.change(this.service.setIsStick(this.channelId, isStick), { isStick }, { isTop: isStick })
  }

  setIsNoDisturbing(isLone: boolean): Promise<Result> {
    // The listeners have no field for this setting, so the news carries nothing but the channel.
    return this.change(this.service.setIsNoDisturbing(this.channelId, isLone), {}, { isLone })
  }

  clearAllMessage(): Promise<Result> {
    return this.change(this.service.clearMessageSenderData(this.channelId), { isCleared: true })
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }

  private async change(
    request: Promise<Result>,
    news: SenderMessageSettingChangeModel,
    detail: Partial<SenderDetailModel> = {},
  ): Promise<Result> {
    // The request is already running when it is passed in. Nothing is shown before its answer, so
    // a refused change needs no undoing.
    const result = await request
    const { channelId } = this
    if (!(result instanceof Failure)) {
      // Sticking channel 7 turns `isTop` to true here and then sends `{ channelId: 7, isStick:
      // true }`. Without loaded details there is nothing to merge into, but the listeners are
      // still told.
      if (this.content.value) this.content.next({ ...this.content.value, ...detail })
      this.changes.next({ channelId, ...news })
    } else if (!isRefusal(result)) {
      // A failure that is no refusal leaves open whether the server made the change, so this bloc
      // and the listeners both ask it again.
      void this.load(() => {})
      this.changes.next({ channelId, isUnsure: true })
    }
    return result
  }
}
