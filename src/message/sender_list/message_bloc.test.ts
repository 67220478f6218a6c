/*
 * Checks how the sender list shows a change before the server answers, takes back a refused one,
 * and stays in step with the red dot and the settings page. The fake server reads `senders` and
 * `isOffline` at the time of each request, so a test changes them to decide what the next load
 * finds. Answers made by `later` stay open until the test ends them, which fixes the order of
 * overlapping requests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { IRedDotService, RedDotModel } from '#/core/contract/red_dot_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MessageSenderListModel, MessageSenderModel } from '#/message/model/message_models.ts'
import type { SenderMessageSettingChangeModel } from '#/message/model/sender_message_setting_change_model.ts'
import { MessageBloc } from '#/message/sender_list/message_bloc.ts'
import type { IMessageRemoteService } from '#/message/service/message_remote_service.ts'

const sender = (channelId: number, notRead: number) =>
  ({ channelId, notRead, isTop: false, sendContent: 'hi' }) as MessageSenderModel

/** The senders on the server. */
let senders: MessageSenderModel[]
/**
 * While true, list requests fail. A test can then tell a change that the bloc takes back itself
 * from one that a reload has corrected.
 */
let isOffline: boolean
let changes: EventSubject<SenderMessageSettingChangeModel>
let bloc: MessageBloc
/**
 * Shared by the tests, unlike the bloc and the change subject, so it is emptied after each of
 * them.
 */
const dots = new ValueSubject<RedDotModel[]>([])
const redDots = { redDotListController: dots, clean: vi.fn(), refresh: vi.fn() } satisfies IRedDotService

/**
 * Copies the array, so a test that replaces an entry of `senders` doesn't alter a list that the
 * bloc already shows.
 */
const listed = (): MessageSenderListModel => ({
  channelList: [...senders],
  totalNotread: senders.reduce((sum, { notRead }) => sum + notRead, 0),
})
const service = {
  getMessageSenderList: vi.fn<() => Promise<Result<MessageSenderListModel>>>(),
  markAllSenderReaded: vi.fn<() => Promise<Result>>(),
  deleteMessageSenderInList: vi.fn<(channelId: number) => Promise<Result>>(),
  dispose: vi.fn(),
}

/** Each channel with its number of unread messages, and the total behind them. */
function shown(): string {
  // The starting list reads `1:1 2:3 3:0 4`: three channels, then the total of 1 + 3 + 0.
  const { channelList, totalNotread } = bloc.content.value!
  return [...channelList.map(({ channelId, notRead }) => `${channelId}:${notRead}`), totalNotread].join(' ')
}
const settle = () => new Promise(setImmediate)

/** An answer that comes when the test calls `end`. */
function later<T>(): { promise: Promise<T>; end: (value: T) => void } {
  let end = (_: T) => {}
  // The executor runs synchronously, so `end` is the real resolver before it is returned.
  const promise = new Promise<T>((resolve) => (end = resolve))
  return { promise, end }
}

beforeEach(async () => {
  vi.clearAllMocks()
  senders = [sender(1, 1), sender(2, 3), sender(3, 0)]
  isOffline = false
  // An implementation and not a fixed value, because `senders` and `isOffline` change between
  // requests.
  service.getMessageSenderList.mockImplementation(async () =>
    isOffline ? new Failure() : new Success(listed()),
  )
  changes = new EventSubject()
  bloc = new MessageBloc(service as Partial<IMessageRemoteService> as IMessageRemoteService, redDots, changes)
  // Counts as the first list request, so a test that expects 2 calls allows one more load.
  await bloc.load()
})
afterEach(() => {
  // Disposing comes first. A bloc that still listened would see the dot fall to 0, differ from its
  // total and load again.
  bloc.dispose()
  dots.next([])
})

// The changes are functions because `bloc` doesn't exist yet when this table is built. Deleting
// channel 2 takes its 3 unread messages off the total of 4.
test.each([
  { what: 'read', change: () => bloc.markAllSenderReaded(), at: '1:0 2:0 3:0 0' },
  { what: 'deleted', change: () => bloc.deleteMessageSenderInList(2), at: '1:1 3:0 1' },
])('what is $what shows at once, and comes back when the server doesn’t take it', async (it) => {
  const answer = later<Result>()
  service.markAllSenderReaded.mockReturnValue(answer.promise)
  service.deleteMessageSenderInList.mockReturnValue(answer.promise)
  // Not awaited, as the next line looks at the list while the request is still open.
  const change = it.change()
  expect(shown()).toBe(it.at)
  // A refusal also triggers a reload. With that failing, the old list can only come back from the
  // bloc's own copy.
  isOffline = true
  const refusal = new Failure({ message: 'no' })
  answer.end(refusal)
  expect(await change).toBe(refusal)
  expect(shown()).toBe('1:1 2:3 3:0 4')
})

test('of two changes only the refused one is taken back', async () => {
  const [first, second] = [later<Result>(), later<Result>()]
  service.deleteMessageSenderInList.mockReturnValueOnce(first.promise).mockReturnValueOnce(second.promise)
  void bloc.deleteMessageSenderInList(1)
  void bloc.deleteMessageSenderInList(2)
  isOffline = true
  // Channel 1 returns because its deletion was refused. Channel 2 stays away, as its deletion is
  // still waiting and is applied again on top of the confirmed list.
  first.end(new Failure())
  await settle()
  expect(shown()).toBe('1:1 3:0 1')
  // The second deletion now becomes part of the confirmed list, so the screen stays the same.
  second.end(new Success())
  await settle()
  expect(shown()).toBe('1:1 3:0 1')
})

test('a list that was read before a change doesn’t take it back', async () => {
  const [old, answer] = [later<Result<MessageSenderListModel>>(), later<Result>()]
  service.getMessageSenderList.mockReturnValueOnce(old.promise)
  service.deleteMessageSenderInList.mockReturnValue(answer.promise)
  // This load starts before the deletion, so its answer still contains channel 2.
  const load = bloc.load()
  void bloc.deleteMessageSenderInList(2)
  old.end(new Success(listed()))
  await settle()
  expect(shown()).toBe('1:1 3:0 1')
  // One request from the setup and one from this load. The outdated answer was dropped, and the
  // next request waits until the deletion is answered.
  expect(service.getMessageSenderList).toHaveBeenCalledTimes(2)
  // The server's list after the deletion, with one more message in channel 1. The 2 there proves
  // that the load asked again.
  senders = [sender(1, 2), sender(3, 0)]
  answer.end(new Success())
  await load
  expect(shown()).toBe('1:2 3:0 2')
})

test('without unread messages no request is sent, and the dot disappears', async () => {
  senders = [sender(1, 0)]
  await bloc.load()
  await settle()
  expect(redDots.clean).toHaveBeenCalledWith(RedDotType.message)
  // Undefined stands for nothing to do, which differs from a success or a failure.
  expect(await bloc.markAllSenderReaded()).toBeUndefined()
  expect(service.markAllSenderReaded).not.toHaveBeenCalled()
})

test('a new message that raises the number on the dot comes into the list', async () => {
  senders[0] = sender(1, 2)
  // The dot says 5 while the list adds up to 4, and this difference makes the bloc load.
  dots.next([{ type: RedDotType.message, num: 5 }])
  await settle()
  expect(shown()).toBe('1:2 2:3 3:0 5')
  dots.next([{ type: RedDotType.message, num: 5 }])
  await settle()
  // The second event has the same 5, which now equals the total, so it adds no request to the
  // setup's and the first event's.
  expect(service.getMessageSenderList).toHaveBeenCalledTimes(2)
})

test('a change to a sender’s settings shows without a request; after a lost answer the list is loaded', async () => {
  // The two changes arrive one after the other. The clearing has no `isStick`, so `isTop` must
  // keep the true from the first.
  changes.next({ channelId: 2, isStick: true })
  changes.next({ channelId: 2, isCleared: true })
  await settle()
  // Index 1 is still channel 2: sticking sets the flag and leaves the order of the list as it is.
  expect(bloc.content.value!.channelList[1]).toMatchObject({ isTop: true, sendContent: undefined })
  expect(shown(), 'what is gone can’t be unread').toBe('1:1 2:0 3:0 1')
  expect(redDots.refresh).toHaveBeenCalled()
  expect(service.getMessageSenderList).toHaveBeenCalledTimes(1)
  // With an unknown outcome there is nothing to apply, so the bloc has to ask the server.
  changes.next({ channelId: 2, isUnsure: true })
  await settle()
  expect(service.getMessageSenderList).toHaveBeenCalledTimes(2)
})
