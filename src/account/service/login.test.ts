/*
 * Runs whole logins, refreshes and logouts in a container from `startAccount`, with a function in
 * place of the server. A test puts its server into `answer`, acts through the services that
 * `start` returns, and then checks the current user and token, or the recorded `sent`, `events`
 * and `toasts`. The map `phone` is what survives a restart, so a further `start()` in the same
 * test plays the app being opened again. `beforeEach` renews this shared state, and a test that
 * changes `answer` must do so before the request it is meant for.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { IThirdPartyAuthCallBackService } from '#/account/service/third_party_auth_call_back_service.ts'
import { IThirdPartyRemoteService } from '#/account/service/third_party_remote_service.ts'
import { IUserLoginManager, UserEvent } from '#/account/service/user_login_manager.ts'
import { type SentRequest, startAccount, userJson } from '#/account/test_account.ts'
import { BindOrCreateAccountType } from '#/account/type/bind_or_create_account_type.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { ICookieManager } from '#/core/contract/cookie_manager.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { url } from '#/core/http/server_url.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import type { LifeCycleState } from '#/platform/life_cycle.ts'
import type { Listeners } from '#/platform/listeners.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

/**
 * Stored entries by key. A stored object is `text:` followed by its JSON, which some tests write
 * by hand to plant a foreign or damaged user.
 */
let phone: Map<string, string>
let answer: (request: SentRequest) => unknown
let sent: SentRequest[]
let events: string[]
let toasts: string[]
let states: Listeners<LifeCycleState>

function start(storage?: IStorage) {
  const container = startAccount({
    phone,
    storage,
    events,
    toasts,
    // Reads `answer` anew at each request, so a test can change the server's behaviour after the
    // container has been built.
    answer: (request) => {
      sent.push(request)
      return answer(request)
    },
  })
  return {
    account: container.getRequired(IAccountRemoteService),
    thirdParty: container.getRequired(IThirdPartyRemoteService),
    manager: container.getRequired(IUserLoginManager),
    token: container.getRequired(IHttpAuthenticationTokenManager).authenticationToken,
    // A function, because the cookies must be read at the moment of the check and not when the app
    // starts.
    cookies: () => container.getRequired(ICookieManager).cookieHeaderFor(url(HttpRequestUrlType.api)),
    offer: container.getRequired(IThirdPartyAuthCallBackService).authCallBackSubject,
  }
}
/**
 * Only the signal is kept, not its controller, so it can't be aborted: the login page stays open.
 */
const { signal: wanted } = new AbortController()
const demands = { changePassword: vi.fn(), messageCode: vi.fn() }
/** Ends when all pending promises and subscribers have run. */
const settle = () => new Promise((resolve) => setTimeout(resolve))

beforeEach(() => {
  states = replaceLifeCycle()
  phone = new Map()
  // Unless a test says otherwise, the server accepts everything and answers with user 1001.
  answer = () => ({ Result: true, data: userJson })
  sent = []
  events = []
  toasts = []
  // `demands` is shared by the whole file, so calls from an earlier test would otherwise be
  // counted again.
  vi.clearAllMocks()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

test('subscribers that hear of a new user find the token set; both outlive a restart and end together', async () => {
  const { account, manager, token } = start()
  const heard: unknown[] = []
  // `login` publishes the user one step before it sets the token. The pair `[1001, true]`
  // therefore needs subscribers to be told later, once the synchronous `login` has returned. The
  // first pair is the value that a new subscriber gets at once.
  manager.user.subscribe((user) => heard.push([user?.userId, Boolean(token.value)]))
  expect(await account.login('13800000001', 'secret', demands, wanted)).toBeInstanceOf(Success)
  await settle()
  expect(heard).toEqual([
    [undefined, false],
    [1001, true],
  ])
  expect(events).toEqual([UmengEventType.LOGIN_SUCCESS])

  // Reads the same `phone`. The restored user counts as a login, so the event is `LoginEvent` and
  // not `InitialEvent`.
  const next = start()
  expect(next.manager.user.value?.userId).toBe(1001)
  expect(next.manager.userEvent.value).toBe(UserEvent.LoginEvent)
  // With this `Type` the server says that the login is no longer valid. That logs the user out,
  // although the request was only a question about them.
  answer = () => ({ Result: false, Type: 'login' })
  await next.account.getUser()
  await settle()
  expect(next.manager.user.value).toBeUndefined()
  expect(next.manager.userEvent.value).toBe(UserEvent.LogoutEvent)
  expect([...phone.keys()]).toEqual([])
  expect(toasts).toEqual(['登录已失效，请重新登录'])
})

test('a password too long for the token fails the login and changes nothing', async () => {
  const { account, manager, token } = start()
  // `attemptLogin` builds the token from the password before it calls `loginManager.login`, so a
  // failure there leaves both user and token as they were.
  const result = await account.login('13800000001', 'x'.repeat(100), demands, wanted)
  expect(result).toBeInstanceOf(Failure)
  expect([manager.user.value, token.value]).toEqual([undefined, undefined])
})

/** Makes each request wait for its answer. `replies[0]` answers the first request. */
function holdReplies() {
  // An entry appears only when its request has arrived. Tests must wait for that before they call
  // `replies[n]`.
  const replies: ((user: Partial<typeof userJson>) => void)[] = []
  answer = () =>
    new Promise((resolve) =>
      replies.push((user) => resolve({ Result: true, data: { ...userJson, ...user } })),
    )
  return replies
}

// Each row has a way to turn the first login away while it waits for its answer: through the
// page's signal, or through a second login that changes `untilLoginChanges`.
test.each<[string, (phone: ReturnType<typeof start>, close: () => void) => unknown]>([
  ['whose page has closed', (_, close) => close()],
  ['that another login has overtaken', ({ account }) => account.loginBySms('2', '1', wanted)],
])('a login %s leaves nothing behind, no cookie either', async (_, turnAway) => {
  const phone = start()
  const page = new AbortController()
  const replies = holdReplies()
  const abandoned = phone.account.login('1', 'secret', demands, page.signal)
  // Without this wait the login could be turned away before it has sent anything, and no late
  // answer would be tested.
  await vi.waitFor(() => expect(replies).toHaveLength(1))
  // Not awaited, because the second login can't finish until `replies[1]` is called below.
  void turnAway(phone, () => page.abort())
  await settle()
  replies[1]?.({ userId: 2 })
  // `replies[1] && 2` is 2 if there was a second login and `undefined` if the page was closed,
  // when nobody may be logged in.
  await vi.waitFor(() => expect(phone.manager.user.value?.userId).toBe(replies[1] && 2))
  // The late answer names user 1. If it still counted, user 1 would replace user 2, or appear
  // after the page has closed.
  replies[0]!({ userId: 1 })
  expect(await abandoned).toBeInstanceOf(Failure)
  await settle()
  expect(phone.manager.user.value?.userId).toBe(replies[1] && 2)
  expect(phone.cookies()).toBe(replies[1] ? 'session=2' : '')
})

test('a login without an answer ends with a sentence, and a late answer changes nothing', async () => {
  const { account, manager } = start()
  // Loads the code that encrypts. That takes real time, so it must happen before the fake timers.
  await account.loginSendMessageCode('1', 'a')
  // Comes after the message code request, which would otherwise wait for a reply that nobody
  // gives.
  const replies = holdReplies()
  vi.useFakeTimers()
  const login = account.loginBySms('1', '123456', wanted)
  // Nothing replies, so the login can only end through a time limit that runs out within these 15
  // seconds.
  await vi.advanceTimersByTimeAsync(15_000)
  expect(FailureExt.getMessage((await login) as Failure)).toBe('网络请求失败，请稍后重试')
  // `settle` waits for a real `setTimeout` and would hang with the fake timers.
  vi.useRealTimers()
  replies[0]!({})
  await settle()
  expect(manager.user.value).toBeUndefined()
})

test('of two refreshes the later one counts, whichever is answered last', async () => {
  const { account, manager } = start()
  await account.loginBySms('13800000001', '123456', wanted)
  const replies = holdReplies()
  const refreshes = [manager.refreshUser(), manager.refreshUser()]
  await vi.waitFor(() => expect(replies).toHaveLength(2))
  // The second refresh is answered first and sets `answeredRefresh` to 2. The first one then finds
  // 1 < 2 and returns without publishing, so the balance stays 2.
  replies[1]!({ yuanbao: 2 })
  await refreshes[1]
  replies[0]!({ yuanbao: 1 })
  await refreshes[0]
  expect(manager.user.value?.yuanbao).toBe(2)
})

test('if the stored token isn’t the stored user’s, the server says whose it is; until then it isn’t sent', async () => {
  await start().account.loginBySms('13800000001', '123456', wanted)
  // The token still belongs to user 1001, but the stored user is now 5. `restore` therefore
  // returns nobody.
  phone.set('Account.currentUser', `text:${JSON.stringify({ ...userJson, userId: 5 })}`)
  // A bare string is no usable answer, so the question of whose token it is stays open.
  answer = ({ path }) => (path === '/Account/GetUserBaseInfo' ? 'no reply' : { Result: true })
  sent = []
  const { account, manager, token } = start()
  await account.scanLoginConfirm('ticket')
  await settle()
  // Only the question about the owner carries the unclaimed token. The other request goes out
  // without it.
  expect(sent.map(({ path, query }) => [path, 'app_token' in query])).toEqual([
    ['/Account/GetUserBaseInfo', true],
    ['/account/ConfirmLogin', false],
  ])
  expect([manager.user.value, token.value]).toEqual([undefined, undefined])

  answer = () => ({ Result: true, data: userJson })
  // Coming back to the app makes it ask again. `refreshUser` then gives the unclaimed token to the
  // user in the answer, 1001.
  states.tell('resumed')
  await vi.waitFor(() => expect(manager.user.value?.userId).toBe(1001))
  expect(token.value).toBeDefined()
  expect(start().manager.user.value?.userId).toBe(1001)
})

test('the tabs of a browser have one login', async () => {
  const hearers: ((message: unknown) => void)[] = []
  const openTab = () => {
    // The index that this tab's listener will get in `hearers`. This holds only if each tab
    // registers one listener before the next tab opens.
    const own = hearers.length
    const storage = memoryStorage(phone, {
      tell: (_, message) => {
        // A message reaches the other tabs but not its sender, and it arrives later, as with a
        // `BroadcastChannel`.
        for (const [tab, hear] of hearers.entries()) if (tab !== own) setTimeout(hear, 0, message)
      },
      onMessage: (_, hear) => {
        hearers.push(hear)
        return () => {}
      },
    })
    return start(storage)
  }
  const [first, second] = [openTab(), openTab()]
  // The second round replaces a user who is already logged in, so the other tab must notice the
  // change from 1001 to 1002.
  for (const userId of [1001, 1002]) {
    answer = () => ({ Result: true, data: { ...userJson, userId } })
    await first.account.loginBySms('13800000001', '123456', wanted)
    await vi.waitFor(() => expect(second.manager.user.value?.userId).toBe(userId))
    expect(second.token.value).toBe(first.token.value)
  }
  second.manager.logout()
  await vi.waitFor(() => expect(first.manager.user.value).toBeUndefined())
  expect(first.token.value).toBeUndefined()
  expect([...phone.keys()]).toEqual([])
})

test('what the app itself changes about the user outlives a restart, and brings nobody back', async () => {
  const { account, manager } = start()
  // Nobody is logged in yet, so there is no user to change and nothing may be created.
  manager.changeUser({ isBindIdNumber: true })
  expect(manager.user.value).toBeUndefined()
  await account.login('13800000001', 'secret', demands, wanted)
  manager.changeUser({ isBindIdNumber: true })
  expect(manager.user.value).toMatchObject({ userId: 1001, isBindIdNumber: true })
  expect(start().manager.user.value).toMatchObject({ userId: 1001, isBindIdNumber: true })
})

test('a refresh that a logout overtakes brings nobody back', async () => {
  const { account, manager } = start()
  await account.loginBySms('13800000001', '123456', wanted)
  let reply = (_: unknown) => {}
  answer = () => new Promise((resolve) => (reply = resolve))
  const refresh = manager.refreshUser()
  // `reply` does nothing until the request has arrived and replaced it.
  await settle()
  manager.logout()
  reply({ Result: true, data: userJson })
  // The caller still gets the server's answer. It just isn't published, because the logout aborted
  // the signal that `refreshUser` took at its start.
  expect(await refresh).toBeInstanceOf(Success)
  expect(manager.user.value).toBeUndefined()
  expect(start().manager.user.value).toBeUndefined()
})

test.each([
  ['a token without user fetches the user', 'Account.currentUser', 1001],
  ['a login of an earlier version goes on', 'Http.authenticationTokenOwner', 1001],
  ['a user without token is logged out', 'Http.authenticationToken', undefined],
  ['an unreadable user is fetched anew', undefined, 1001],
])('after a broken end %s', async (_, lost, userId) => {
  await start().account.loginBySms('13800000001', '123456', wanted)
  // A row without a key damages the stored user instead of deleting an entry. `readStoredUser`
  // then logs the error and returns `undefined`, as if no user were stored.
  if (lost) phone.delete(lost)
  else phone.set('Account.currentUser', 'text:{"userId":"?"}')
  const { manager } = start()
  await settle()
  // Where `undefined` is expected this passes at once, so the `settle` before it gives a wrong
  // login time to show.
  await vi.waitFor(() => expect(manager.user.value?.userId).toBe(userId))
})

test.each([
  [false, 'needsmscode', 'messageCode'],
  [true, 'changepwd', 'changePassword'],
] as const)('with Result %s the server asks for %s', async (isAccepted, Type, asked) => {
  answer = () => ({ Result: isAccepted, Msg: 'please', Type, data: isAccepted ? userJson : undefined })
  const { account, manager } = start()
  await account.login('13800000001', 'secret', demands, wanted)
  // Lists each demand with its message, so a second call or a call of the other function fails
  // too.
  expect(
    Object.entries(demands).flatMap(([name, ask]) => ask.mock.calls.map(([msg]) => [name, msg])),
  ).toEqual([[asked, 'please']])
  // A demand doesn't decide the login: `changepwd` comes with a user who is logged in,
  // `needsmscode` without one.
  expect(manager.user.value !== undefined).toBe(isAccepted)
})

const bound: AuthCallBackModel = { assessToken: 't', openId: 'o', appId: 'a', loginType: LoginType.wechat }
const create = { type: BindOrCreateAccountType.create, userName: 'new', phone: '', password: '' }

test('what the logins with other apps send', async () => {
  const { thirdParty, account } = start()
  await thirdParty.thirdPartyLogin(LoginType.wechat, { appId: 'a', code: 'c', api: 3 }, wanted)
  await thirdParty.thirdPartyLogin(LoginType.visitor, { accessToken: 't', openId: 'o' }, wanted)
  await account.thirdPartyRegisterOrBind(bound, create, wanted)
  await account.thirdPartyRegisterOrBind(
    { ...bound, appId: undefined, loginType: LoginType.oneClick },
    create,
    wanted,
  )
  // Without an `api` the query says 1, and the one-click account says 2. Fields that are
  // `undefined` are left out, as `Code` and `appid` are for the visitor.
  expect(sent.map(({ path, query, form }) => [path, query.api, form])).toEqual([
    ['/account/authorize', '3', { deviceid: 'device', appid: 'a', logintype: '1', Code: 'c' }],
    ['/account/authorize', '1', { access_token: 't', openid: 'o', deviceid: 'device', logintype: '7' }],
    [
      '/account/registerbyother',
      '1',
      {
        access_token: 't',
        openid: 'o',
        deviceid: 'device',
        appid: 'a',
        logintype: '1',
        username: 'new',
        handset: '',
        regtype: '1',
        password: '',
      },
    ],
    ['/account/registerbyother', '2', expect.not.objectContaining({ appid: expect.anything() })],
  ])
})

const sentCredentials = { accessToken: 't', openId: 'o', appId: 'a' }

// The message `10010` decides, whatever `Result` says. In the second row the server's token `T`
// replaces `t`, while `openId` stays `o` because the answer has no other.
test.each([
  [{ Result: true, Msg: '10010' }, bound],
  [
    { Result: false, Msg: '10010', data: { Access_token: 'T' } },
    { ...bound, assessToken: 'T' },
  ],
])('credentials without an account are handed on: %j', async (reply, model) => {
  answer = () => reply
  const { thirdParty, manager, offer } = start()
  expect(await thirdParty.thirdPartyLogin(LoginType.wechat, sentCredentials, wanted)).toBeInstanceOf(Success)
  expect(offer.value).toEqual(model)
  expect(manager.user.value).toBeUndefined()

  answer = () => ({ Result: true, data: userJson })
  await thirdParty.thirdPartyLogin(LoginType.visitor, sentCredentials, wanted)
  await settle()
  expect(offer.value, 'of no use after another login').toBeUndefined()
})

test('credentials that belonged to no account are asked about again without another offer', async () => {
  const { thirdParty, manager, offer } = start()
  answer = () => ({ Result: false, Msg: '10010' })
  // The answer has no data, so the model is built from the credentials that were sent and equals
  // `bound`. `loginIfBound` leaves the subject alone, so the user isn't asked a second time.
  expect(await thirdParty.loginIfBound(bound, wanted)).toEqual(new Success(bound))
  expect([manager.user.value, offer.value]).toEqual([undefined, undefined])

  answer = () => ({ Result: true, data: userJson })
  expect(await thirdParty.loginIfBound(bound, wanted)).toBeInstanceOf(Success)
  expect(manager.user.value?.userId).toBe(1001)
})

// Only the first row has a message from the server to pass on. An empty list and a bare string
// can't be read as a user.
test.each([
  [{ Result: false, Msg: 'closed' }, 'closed'],
  [{ Result: true, data: [] }, undefined],
  ['nonsense', undefined],
])('the answer %j to another app’s credentials is a failure', async (reply, message) => {
  answer = () => reply
  const { thirdParty, offer } = start()
  const result = await thirdParty.thirdPartyLogin(LoginType.qq, sentCredentials, wanted)
  expect(result).toBeInstanceOf(Failure)
  expect(result.message).toBe(message)
  expect(offer.value).toBeUndefined()
})
