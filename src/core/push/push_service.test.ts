/*
 * Runs PushService against a fake phone and a mocked server. The Listeners play the phone: telling
 * them something sends client ids, messages, taps or life cycle changes into the service, and the
 * mocks record what it asks of the server. The setup builds new listeners, a new user and new
 * storage for each test, so a stored id doesn't carry over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { PushService } from '#/core/push/push_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { LifeCycleState } from '#/platform/life_cycle.ts'
import { Listeners } from '#/platform/listeners.ts'
import { permissions } from '#/platform/permissions.ts'
import { replaceSide } from '#/platform/port.ts'
import { type PushData, push } from '#/platform/push.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

let clientIds: Listeners<string>
let messages: Listeners<PushData>
let taps: Listeners<PushData>
let states: Listeners<LifeCycleState>
const remoteService = {
  registerGetuiPush: vi.fn<(clientId: string) => Promise<Result<number>>>(),
  connectGetuiToCurrentUser: vi.fn(async () => new Success()),
  setMatchPush: vi.fn(),
}
const isGranted = vi.fn(async () => false)
const request = vi.fn(async () => true)
let service: PushService
let user: SeededSubject<CurrentUser | undefined>

beforeEach(async () => {
  // The fake clock has to be in place before setupPush, which starts the ten-second timer for the
  // permission question.
  vi.useFakeTimers()
  vi.clearAllMocks()
  clientIds = new Listeners()
  messages = new Listeners()
  taps = new Listeners()
  states = replaceLifeCycle()
  replaceSide(push, {
    initialise: async () => {},
    onClientId: (hear) => clientIds.add(hear),
    onMessage: (hear) => messages.add(hear),
    onNotificationTapped: (hear) => taps.add(hear),
  })
  replaceSide(permissions, { isGranted, request })
  remoteService.registerGetuiPush.mockResolvedValue(new Success(7))
  user = new ValueSubject<CurrentUser | undefined>(undefined)
  service = new PushService(memoryStorage(), remoteService, { user }, { d: vi.fn(), e: vi.fn() })
  await service.setupPush()
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Advancing by 0 ms lets promises that are ready run, without bringing the permission timer
 * nearer.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)
const logIn = async (userId: number | undefined) => {
  user.next(userId === undefined ? undefined : ({ userId } as CurrentUser))
  await settle()
}
const receiveClientId = async (clientId: string) => {
  clientIds.tell(clientId)
  await settle()
}

test('A device is registered once, and linked to each user who logs in', async () => {
  await logIn(undefined)
  await receiveClientId('a')
  expect(service.appUserId).toBe(7)
  expect(remoteService.connectGetuiToCurrentUser).not.toHaveBeenCalled()
  await logIn(1)
  await logIn(1)
  await logIn(undefined)
  await logIn(2)
  await receiveClientId('b')
  // Logging in twice as 1 links once, since the repeated id is filtered out. User 2 gets 'a'
  // linked again, and the new client id 'b' is then linked to user 2.
  expect(remoteService.connectGetuiToCurrentUser.mock.calls).toEqual([['a'], ['a'], ['b']])
  // 'b' isn't registered, because the stored 7 already stops register.
  expect(remoteService.registerGetuiPush.mock.calls).toEqual([['a']])
  service.appUserId = 8
  expect(service.appUserId).toBe(8)
})

test('A failed registration is repeated at the next login and on return to the app', async () => {
  remoteService.registerGetuiPush.mockResolvedValue(new Failure())
  await receiveClientId('a')
  await logIn(1)
  remoteService.registerGetuiPush.mockResolvedValue(new Success(7))
  states.tell('paused')
  await settle()
  // One call came from the client id and one from the login; 'paused' added none.
  expect(remoteService.registerGetuiPush).toHaveBeenCalledTimes(2)
  states.tell('resumed')
  await settle()
  expect(remoteService.registerGetuiPush).toHaveBeenCalledTimes(3)
  expect(service.appUserId).toBe(7)
})

test('The answer for a client id that has been replaced is dropped', async () => {
  const answers: ((result: Result<number>) => void)[] = []
  remoteService.registerGetuiPush.mockImplementation(() => new Promise((resolve) => answers.push(resolve)))
  await receiveClientId('a')
  await logIn(1)
  await receiveClientId('b')
  expect(remoteService.registerGetuiPush.mock.calls).toEqual([['a'], ['b']])
  // The answers come in reverse. The one for 'b' stores 2; after that 'a' no longer matches the id
  // under way, so 1 is ignored.
  answers[1]!(new Success(2))
  answers[0]!(new Success(1))
  await settle()
  expect(service.appUserId).toBe(2)
})

test('A tapped notification opens its route, even if it came before anybody listened', async () => {
  const opened: string[] = []
  taps.tell({ payload: '{"route":"/first"}' })
  // Only one route can wait, so '/cold' replaces '/first'.
  taps.tell({ payloadMsg: '{"route":"/cold"}' })
  service.notificationRoutes.subscribe((route) => opened.push(route))
  // The first subscriber has already taken the waiting route, so this one gets nothing before it
  // leaves.
  service.notificationRoutes.subscribe((route) => opened.push(`again ${route}`)).unsubscribe()
  messages.tell({ payload: '{"route":"/warm"}', payloadMsg: '{"route":"/other"}' })
  // These must be dropped without an exception: 'no json' fails to parse, 'null' can't be
  // destructured, and a route of 1 is not a string.
  const nowhere = [undefined, '', 'no json', 'null', '[]', '{}', '{"route":""}', '{"route":1}']
  for (const payload of nowhere) taps.tell({ payload })
  await settle()
  expect(opened).toEqual(['/cold', '/warm'])
})

test.each([
  [false, 1],
  [true, 0],
])('With notifications allowed: %s, the person is asked %i times', async (isAllowed, times) => {
  isGranted.mockResolvedValue(isAllowed)
  // One millisecond short of permissionDelayMs, not even the check has been made.
  await vi.advanceTimersByTimeAsync(9_999)
  expect(isGranted).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(request).toHaveBeenCalledTimes(times)
})
