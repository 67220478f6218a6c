/*
 * Mounts the sender list in a browser with a single sender, and checks where a click leads and
 * what the row says. The bloc is real and gets its sender from a fake service, while navigation is
 * caught by a spy.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { MessageSenderModel } from '#/message/model/message_models.ts'
import { Comment, SenderMessage } from '#/message/routes.ts'
import { MessageBloc } from '#/message/sender_list/message_bloc.ts'
import { MessageList } from '#/message/sender_list/message_list.tsx'
import type { IMessageRemoteService } from '#/message/service/message_remote_service.ts'

/**
 * The mocked `navigate` records the page and resolves, so a click doesn't leave the test view.
 */
const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)

beforeEach(() => navigate.mockClear())

function open(sender: Partial<MessageSenderModel>) {
  // The given fields come last and override the defaults, so a case names just what matters to it.
  const shown = { channelId: 7, senderName: 'Ann', notRead: 0, ...sender } as MessageSenderModel
  const list = { channelList: [shown], totalNotread: shown.notRead }
  const service = { getMessageSenderList: async () => new Success(list) }
  const bloc = new MessageBloc(
    service as Partial<IMessageRemoteService> as IMessageRemoteService,
    { redDotListController: new ValueSubject([]), clean() {}, refresh() {} },
    new EventSubject(),
  )
  const view = (
    <div style={{ height: 500 }}>
      <MessageList bloc={bloc} />
    </div>
  )
  // The empty toast service satisfies the lookup, but a call to one of its methods would fail.
  mount(view, { services: servicesOf([IToastService, {}]) })
  // The name matches as a part of the button's name, so the other texts in the row don't get in
  // the way.
  return page.getByRole('button', { name: 'Ann' })
}

// Comments open for an official sender with id -4. The other two cases change one of these
// conditions each and lead to the ordinary message page.
test.each([
  { sender: { senderId: -4, isOfficial: true }, opened: new Comment() },
  { sender: { senderId: -1, isOfficial: true }, opened: new SenderMessage({ channelId: 7 }) },
  { sender: { senderId: -4, isOfficial: false }, opened: new SenderMessage({ channelId: 7 }) },
])('$sender opens $opened', async ({ sender, opened }) => {
  await open(sender).click()
  // Compares by content, so a separately created page with the same arguments matches.
  expect(navigate).toHaveBeenCalledWith(opened)
})

// The second case wants the unread number in full, 120, right before the name, then both labels
// and the last message. Without `sendContent` the first case expects the placeholder text.
test.each([
  { sender: { isOfficial: true, notRead: 120 }, text: 'Ann官方暂时没有新消息' },
  { sender: { isWriter: true, isTop: true, notRead: 120, sendContent: 'hi' }, text: '120Ann作者置顶hi' },
])('$sender reads $text', async ({ sender, text }) => {
  await expect.element(open(sender)).toHaveTextContent(text)
})
