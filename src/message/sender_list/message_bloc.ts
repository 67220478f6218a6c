import type { Subscription } from 'rxjs'
import type { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { MessageSenderListModel, MessageSenderModel } from '#/message/model/message_models.ts'
import type { SenderMessageSettingChangeModel } from '#/message/model/sender_message_setting_change_model.ts'
import type { IMessageRemoteService } from '#/message/service/message_remote_service.ts'

type Edit = (list: MessageSenderListModel) => MessageSenderListModel

const allRead: Edit = ({ channelList }) => ({
  channelList: channelList.map((sender) => ({ ...sender, notRead: 0 })),
  totalNotread: 0,
})

const unreadOf = (senders: readonly MessageSenderModel[]) =>
  senders.reduce((sum, { notRead }) => sum + notRead, 0)

/** Changes or removes one sender in the list. The total goes down by the unread messages that the change removes. */
const changing =
  (channelId: number | undefined, change: (sender: MessageSenderModel) => MessageSenderModel[]): Edit =>
  ({ channelList, totalNotread }) => {
    const changed = channelList.flatMap((sender) =>
      sender.channelId === channelId ? change(sender) : [sender],
    )
    const lost = unreadOf(channelList) - unreadOf(changed)
    return { channelList: changed, totalNotread: Math.max(totalNotread - lost, 0) }
  }

/**
 * Everybody who has written to the user. A change by the user shows at once, and is taken back if the server doesn't
 * accept it. The list and the dot on the message centre keep each other up to date.
 */
export class MessageBloc extends RxContentBloc<MessageSenderListModel> {
  private readonly service: IMessageRemoteService
  private readonly redDots: IRedDotService
  private readonly subscriptions: readonly Subscription[]
  /** Changes that are already shown but not answered yet. */
  private readonly pending = new Map<Edit, Promise<Result>>()
  /** The list without the changes in `pending`. */
  private confirmed: MessageSenderListModel | undefined
  private changeCount = 0

  constructor(
    service: IMessageRemoteService,
    redDots: IRedDotService,
    changes: EventSubject<SenderMessageSettingChangeModel>,
  ) {
    super()
    this.service = service
    this.redDots = redDots
    this.subscriptions = [
      changes.subscribe((change) => this.updateMessageSender(change)),
      this.content.subscribe((list) => {
        if (list && list.totalNotread < 1) redDots.clean(RedDotType.message)
      }),
      redDots.redDotListController.subscribe((dots) => {
        const unread = dots.find(({ type }) => type === RedDotType.message)?.num ?? 0
        if (this.content.value && unread !== this.content.value.totalNotread) this.reloadQuietly()
      }),
    ]
  }

  protected async getContentData() {
    for (;;) {
      while (this.pending.size > 0) await Promise.all(this.pending.values())
      const { changeCount } = this
      const result = await this.service.getMessageSenderList()
      // The answer may be older than a change that the user has made meanwhile, and would undo it on the screen.
      if (changeCount === this.changeCount) return result
    }
  }

  /** Returns undefined if there are no unread messages. */
  async markAllSenderReaded(): Promise<Result | undefined> {
    if (!this.content.value?.totalNotread) return undefined
    return this.change(allRead, this.service.markAllSenderReaded())
  }

  deleteMessageSenderInList(channelId: number): Promise<Result> {
    return this.change(
      changing(channelId, () => []),
      this.service.deleteMessageSenderInList(channelId),
    )
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
    for (const subscription of this.subscriptions) subscription.unsubscribe()
  }

  private async change(edit: Edit, request: Promise<Result>): Promise<Result> {
    this.beginChange()
    this.pending.set(edit, request)
    this.showPending()
    const result = await request
    this.pending.delete(edit)
    if (!(result instanceof Failure)) this.confirm(edit)
    this.showPending()
    this.redDots.refresh()
    // If only the answer was lost, the server has made the change. Loading the list shows it.
    if (result instanceof Failure) this.reloadQuietly()
    return result
  }

  private updateMessageSender(change: SenderMessageSettingChangeModel): void {
    const { channelId, isStick, isCleared, isRead, isUnsure } = change
    if (isRead || isUnsure) {
      this.reloadQuietly()
      return
    }
    this.beginChange()
    this.confirm(
      changing(channelId, (sender) => [
        {
          ...sender,
          isTop: isStick ?? sender.isTop,
          // Messages can be deleted while they are still unread, if they could not be loaded before.
          ...(isCleared && { sendContent: undefined, notRead: 0 }),
        },
      ]),
    )
    this.showPending()
    if (isCleared) this.redDots.refresh()
  }

  private beginChange(): void {
    this.changeCount++
    if (this.pending.size === 0) this.confirmed = this.content.value
  }

  private confirm(edit: Edit): void {
    this.confirmed &&= edit(this.confirmed)
  }

  private showPending(): void {
    const { confirmed } = this
    if (confirmed) this.content.next([...this.pending.keys()].reduce((list, edit) => edit(list), confirmed))
  }

  private reloadQuietly(): void {
    void this.load(() => {})
  }
}
