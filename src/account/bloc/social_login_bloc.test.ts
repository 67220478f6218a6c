/*
 * Runs the login flow through QQ, WeChat and Weibo with one fake in place of all three apps. `ask`
 * taps the login and returns while it may still be waiting, `answer` then plays the other app, and
 * `states` plays the phone's life cycle. The tests cover what is sent to the server, refusals,
 * pages that close or cover each other, silence and a failed registration.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { QQLoginBloc } from '#/account/bloc/qq_login_bloc.ts'
import type { SocialLoginBloc } from '#/account/bloc/social_login_bloc.ts'
import { WechatLoginBloc } from '#/account/bloc/wechat_login_bloc.ts'
import { WeiboLoginBloc } from '#/account/bloc/weibo_login_bloc.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { buildSettings } from '#/core/config/build_settings.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { LifeCycleState } from '#/platform/life_cycle.ts'
import { Listeners } from '#/platform/listeners.ts'
import { replaceSide } from '#/platform/port.ts'
import { qq, weChat, weibo } from '#/platform/social_apps.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

const remoteService = { thirdPartyLogin: vi.fn() }
// biome-ignore lint/suspicious/noExplicitAny: the three apps answer differently.
const responses = new Listeners<any>()
/**
 * `onResponse` is the real `add` of the listeners, so that stopping works as in the app and an
 * answer reaches every bloc that still listens.
 */
const app = {
  registerApp: vi.fn(async () => {}),
  setPermissionGranted: vi.fn(async () => {}),
  requestLogin: vi.fn(async (_: { state?: string }) => {}),
  onResponse: responses.add.bind(responses),
}

let states: Listeners<LifeCycleState>
// Clearing wipes the recorded calls but keeps the fakes' implementations, so call counts start
// from zero in each test.
beforeEach(() => {
  states = replaceLifeCycle()
  vi.clearAllMocks()
  remoteService.thirdPartyLogin.mockResolvedValue(new Success())
  for (const port of [weChat, qq, weibo]) replaceSide(port, app as never)
})

const settle = () => new Promise((resolve) => setTimeout(resolve))
/**
 * Returns an object that is filled in later instead of the login's promise. That promise may never
 * end, and waiting for it would hang the test; an undefined `result` means that no answer has been
 * taken yet.
 */
async function ask(bloc: SocialLoginBloc): Promise<{ result?: Result<unknown> }> {
  const asked: { result?: Result<unknown> } = {}
  void bloc.doLogin().then((result) => {
    asked.result = result
  })
  await settle()
  return asked
}
const answer = async (response: object) => {
  responses.tell(response)
  await vi.waitFor(settle)
}

// Each row holds the bloc, the app's response and the expected login. The one-letter id must reach
// the server as at least 80 characters, which shows that it was encrypted. WeChat gives only a
// code, which is sent as it is; its undefined id and token don't matter to `toEqual`.
test.each([
  [
    WechatLoginBloc,
    { kind: 'login', errorCode: 0, code: 'c' },
    [LoginType.wechat, { appId: buildSettings.wechatAppId, code: 'c', api: 3 }],
  ],
  [
    QQLoginBloc,
    { kind: 'login', returnCode: 0, openId: 'o' },
    [
      LoginType.qq,
      {
        appId: buildSettings.qqAppId,
        openId: expect.stringMatching(/.{80}/),
        accessToken: expect.any(String),
      },
    ],
  ],
  [
    WeiboLoginBloc,
    { kind: 'login', errorCode: 0, userId: 'u', accessToken: 't' },
    [
      LoginType.weibo,
      {
        appId: buildSettings.weiboAppId,
        openId: expect.stringMatching(/.{80}/),
        accessToken: expect.any(String),
      },
    ],
  ],
])('%o logs in with what the app vouches for', async (Bloc, response, login) => {
  const bloc = new Bloc(remoteService)
  expect(app.registerApp).not.toHaveBeenCalled()
  const asked = await ask(bloc)
  // A successful share comes first. If a bloc took it for the login, the call checked below would
  // carry the wrong data.
  await answer({ kind: 'share', errorCode: 0, returnCode: 0 })
  await answer(response)
  await vi.waitFor(() => expect(asked.result).toBeInstanceOf(Success))
  expect(remoteService.thirdPartyLogin.mock.calls).toEqual([[...login, expect.any(AbortSignal)]])
})

// Where the app gives no words, the message is empty rather than undefined. In no case may the
// server be called.
test.each([
  [QQLoginBloc, { kind: 'login', returnCode: 2, message: 'out of reach' }, 'out of reach'],
  [WeiboLoginBloc, { kind: 'login', errorCode: 2, errorMessage: 'out of reach' }, 'out of reach'],
  [WechatLoginBloc, { kind: 'login', errorCode: -2 }, ''],
  [QQLoginBloc, { kind: 'login', returnCode: 1 }, ''],
])('%o tells why the app refuses, where it says so', async (Bloc, response, message) => {
  const asked = await ask(new Bloc(remoteService))
  await answer(response)
  expect(asked.result).toEqual(new Failure({ message }))
  expect(remoteService.thirdPartyLogin).not.toHaveBeenCalled()
})

// Two pages wait at once, as when one covers the other. An answer with a foreign state is ignored
// by both. The state of the last request belongs to the second page, so only that one logs in and
// the first keeps waiting.
test('only the page that asked takes the answer, and only the answer to its own question', async () => {
  const covered = await ask(new WechatLoginBloc(remoteService))
  const bloc = new WechatLoginBloc(remoteService)
  const asked = await ask(bloc)
  await answer({ kind: 'login', errorCode: 0, code: 'forged', state: 'guess' })
  expect(remoteService.thirdPartyLogin).not.toHaveBeenCalled()
  const { state } = app.requestLogin.mock.lastCall![0]
  await answer({ kind: 'login', errorCode: 0, code: 'c', state })
  expect(asked.result).toBeInstanceOf(Success)
  expect(covered.result).toBeUndefined()
  expect(remoteService.thirdPartyLogin).toHaveBeenCalledOnce()

  const late = await ask(bloc)
  // Disposing stops the listening, so this login's promise stays open and its result undefined.
  bloc.dispose()
  await answer({ kind: 'login', errorCode: 0, code: 'late' })
  expect(late.result).toBeUndefined()
})

test('a page that closes before the app knows it asks for nothing any more', async () => {
  const bloc = new QQLoginBloc(remoteService)
  // Not awaited: `doLogin` pauses at the registration, and the page closes in that gap. Once
  // registered, the bloc finds itself closed and returns before it asks.
  void bloc.doLogin()
  bloc.dispose()
  await settle()
  expect(app.requestLogin).not.toHaveBeenCalled()
  await answer({ kind: 'login', returnCode: 0, openId: 'o' })
  expect(remoteService.thirdPartyLogin).not.toHaveBeenCalled()
})

test('a login is busy from the tap on, and free again when the person comes back without an answer', async () => {
  const bloc = new QQLoginBloc(remoteService)
  const asked = await ask(bloc)
  expect(bloc.isLoggingIn.value).toBe(true)
  // Fake timers start only now, because `ask` waits on a real one. They must end before `answer`,
  // which does the same.
  vi.useFakeTimers()
  states.tell('paused')
  // Time spent in the other app doesn't count, however long. Only after the return does a second
  // of silence free the button.
  vi.advanceTimersByTime(60_000)
  expect(bloc.isLoggingIn.value).toBe(true)
  states.tell('resumed')
  vi.advanceTimersByTime(1000)
  vi.useRealTimers()
  expect(bloc.isLoggingIn.value).toBe(false)
  // Silence ends the busy state but not the listening, so a late answer still completes the login.
  await answer({ kind: 'login', returnCode: 0, openId: 'o' })
  await vi.waitFor(() => expect(asked.result, 'an answer that comes late').toBeInstanceOf(Success))
})

// A failed registration is forgotten, a successful one is kept. The first login fails while
// registering and never reaches the request, the second registers again, and the third reuses
// that: two registrations and two requests.
test('an app that could not be reached is asked again', async () => {
  app.registerApp.mockRejectedValueOnce(new Error('not installed'))
  const bloc = new WechatLoginBloc(remoteService)
  expect((await ask(bloc)).result).toMatchObject({ message: undefined, error: new Error('not installed') })
  await ask(bloc)
  await ask(bloc)
  expect(app.registerApp).toHaveBeenCalledTimes(2)
  expect(app.requestLogin).toHaveBeenCalledTimes(2)
})
