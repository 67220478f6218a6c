/*
 * Checks that the message list and the settings of one channel agree after a change, with both
 * real blocs on one subject and a mocked service. The setup loads both blocs, so the tests start
 * from shown content and one list request already counted. The cases differ in how the server
 * answers: accepted, refused or not at all.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import type { MessageListModel, MessageModel, SenderDetailModel } from '#/message/model/message_models.ts'
import type { SenderMessageSettingChangeModel } from '#/message/model/sender_message_setting_change_model.ts'
import { SenderMessageBloc } from '#/message/sender/sender_message_bloc.ts'
import { SenderMessageSettingBloc } from '#/message/sender/sender_message_setting_bloc.ts'
import type { IMessageRemoteService } from '#/message/service/message_remote_service.ts'

/**
 * Carries an error and no message, which the settings bloc doesn't take for a refusal. The outcome
 * of the change is then unknown.
 */
const lost = new Failure({ error: new Error('no answer') })
const list = (...ids: number[]): MessageListModel => ({
  senderName: 'Ann',
  messageList: ids.map((messageId) => ({ messageId }) as MessageModel),
})

const service = {
  getSenderMessageList: vi.fn<() => Promise<Result<MessageListModel>>>(),
  // A plain function, as no test changes this answer or counts its calls. The stick test relies on
  // `isTop` starting as false.
  getSenderDetail: async () => new Success({ isTop: false } as SenderDetailModel),
  clearMessageSenderData: vi.fn<() => Promise<Result>>(),
  setIsStick: vi.fn<() => Promise<Result>>(),
}
let messages: SenderMessageBloc
let settings: SenderMessageSettingBloc

beforeEach(async () => {
  vi.clearAllMocks()
  service.getSenderMessageList.mockResolvedValue(new Success(list(1, 2)))
  // A new subject for each test, so blocs of earlier tests hear nothing of this one.
  const changes = new EventSubject<SenderMessageSettingChangeModel>()
  const remote = service as Partial<IMessageRemoteService> as IMessageRemoteService
  messages = new SenderMessageBloc(
    7,
    remote,
    { refresh: vi.fn() } as Partial<IRedDotService> as IRedDotService,
    changes,
  )
  // The same channel and subject as above. With another number the message bloc would ignore the
  // changes.
  settings = new SenderMessageSettingBloc(7, remote, changes)
  await messages.load()
  await settings.load()
})

/**
 * `setImmediate` fires after the waiting promise callbacks have run, which lets loads that nobody
 * awaits finish.
 */
const settle = () => new Promise(setImmediate)
const shownIds = () => messages.content.value!.messageList.map(({ messageId }) => messageId)

// `requests` includes the load from the setup, so 1 means that the clearing caused no further
// load.
test.each([
  { answer: new Success(), shown: [], requests: 1 },
  { answer: new Failure({ message: 'no' }), shown: [1, 2], requests: 1 },
  // The answer is lost, so only the server knows whether it has deleted the messages.
  { answer: lost, shown: [3], requests: 2 },
])('after a clearing with $answer the messages below are $shown', async ({ answer, shown, requests }) => {
  service.clearMessageSenderData.mockResolvedValue(answer)
  // The server now has a list that differs from the shown one. If 3 appears, it can only come from
  // a new load.
  service.getSenderMessageList.mockResolvedValue(new Success(list(3)))
  // The settings page tells the user this answer, so the bloc has to pass on the very same object.
  expect(await settings.clearAllMessage()).toBe(answer)
  await settle()
  expect(shownIds()).toEqual(shown)
  expect(service.getSenderMessageList).toHaveBeenCalledTimes(requests)
})

test('messages that are loading while all are deleted don’t come back', async () => {
  let end = (_: Result<MessageListModel>) => {}
  // The first load gets a promise that stays open until `end` is called. The executor runs at
  // once, so `end` is already the real resolver on the next line.
  service.getSenderMessageList.mockReturnValueOnce(new Promise((resolve) => (end = resolve)))
  void messages.load()
  service.clearMessageSenderData.mockResolvedValue(new Success())
  // Later loads find the channel empty, as it is after the deletion.
  service.getSenderMessageList.mockResolvedValue(new Success(list()))
  await settings.clearAllMessage()
  await settle()
  // The old answer comes last and still holds 1 and 2. The load that the clearing started has
  // replaced it, so it must not reach the screen.
  end(new Success(list(1, 2)))
  await settle()
  expect(shownIds()).toEqual([])
})

test('a switch only moves when the server has accepted the change', async () => {
  service.setIsStick
    .mockResolvedValueOnce(new Failure({ message: 'no' }))
    .mockResolvedValueOnce(new Success())
  await settings.setIsStick(true)
  // The refusal leaves the loaded value alone. The second call gets the success and moves it to
  // true.
  expect(settings.content.value!.isTop).toBe(false)
  await settings.setIsStick(true)
  expect(settings.content.value!.isTop).toBe(true)
})
