import { beforeEach, expect, test, vi } from 'vitest'
import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { IThirdPartyAuthCallBackService } from '#/account/service/third_party_auth_call_back_service.ts'
import { IThirdPartyRemoteService } from '#/account/service/third_party_remote_service.ts'
import { IUserLoginManager, UserEvent } from '#/account/service/user_login_manager.ts'
import { type SentRequest, startAccount, userJson } from '#/account/test_account.ts'
import { BindOrCreateAccountType } from '#/account/type/bind_or_create_account_type.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { Failure, Success } from '#/framework/vq/result.ts'

let phone: Map<string, string>
let answer: (request: SentRequest) => unknown
let sent: SentRequest[]
let events: string[]

function start() {
  const container = startAccount({
    phone,
    events,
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
    offer: container.getRequired(IThirdPartyAuthCallBackService).authCallBackSubject,
  }
}
const demands = { changePassword: vi.fn(), messageCode: vi.fn() }
/** Until nothing moves any more. */
const settle = () => new Promise((resolve) => setTimeout(resolve))

beforeEach(() => {
  phone = new Map()
  answer = () => ({ Result: true, data: userJson })
  sent = []
  events = []
  vi.clearAllMocks()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

test('who hears of the new user finds his token; both outlive a restart and end together', async () => {
  const { account, manager, token } = start()
  const heard: unknown[] = []
  manager.user.subscribe((user) => heard.push([user?.userId, Boolean(token.value)]))
  expect(await account.login('13800000001', 'secret', demands)).toBeInstanceOf(Success)
  await settle()
  expect(heard).toEqual([
    [undefined, false],
    [1001, true],
  ])
  expect(events).toEqual([UmengEventType.LOGIN_SUCCESS])

  const next = start()
  expect(next.manager.user.value?.userId).toBe(1001)
  expect(next.manager.userEvent.value).toBe(UserEvent.LoginEvent)
  answer = () => ({ Result: false, Type: 'login' })
  await next.account.getUser()
  await settle()
  expect(next.manager.user.value).toBeUndefined()
  expect(next.manager.userEvent.value).toBe(UserEvent.LogoutEvent)
  expect([...phone.keys()]).toEqual([])
})

test('a password too long for the token fails the login and changes nothing', async () => {
  const { account, manager, token } = start()
  const result = await account.login('13800000001', 'x'.repeat(100), demands)
  expect(result).toBeInstanceOf(Failure)
  expect([manager.user.value, token.value]).toEqual([undefined, undefined])
})

test('a refresh that a logout overtakes brings nobody back', async () => {
  const { account, manager } = start()
  await account.loginBySms('13800000001', '123456')
  let reply = (_: unknown) => {}
  answer = () => new Promise((resolve) => (reply = resolve))
  const refresh = manager.refreshUser()
  await settle()
  manager.logout()
  reply({ Result: true, data: userJson })
  expect(await refresh).toBeInstanceOf(Success)
  expect(manager.user.value).toBeUndefined()
  expect(start().manager.user.value).toBeUndefined()
})

test.each([
  ['a token without user fetches the user', 'Account.currentUser', 1001],
  ['a user without token is logged out', 'Http.authenticationToken', undefined],
  ['an unreadable user is fetched anew', undefined, 1001],
])('after a broken end %s', async (_, lost, userId) => {
  await start().account.loginBySms('13800000001', '123456')
  if (lost) phone.delete(lost)
  else phone.set('Account.currentUser', 'text:{"userId":"?"}')
  const { manager } = start()
  await settle()
  await vi.waitFor(() => expect(manager.user.value?.userId).toBe(userId))
})

test.each([
  [false, 'needsmscode', 'messageCode'],
  [true, 'changepwd', 'changePassword'],
] as const)('with Result %s the server asks for %s', async (isAccepted, Type, asked) => {
  answer = () => ({ Result: isAccepted, Msg: 'please', Type, data: isAccepted ? userJson : undefined })
  const { account, manager } = start()
  await account.login('13800000001', 'secret', demands)
  expect(
    Object.entries(demands).flatMap(([name, ask]) => ask.mock.calls.map(([msg]) => [name, msg])),
  ).toEqual([[asked, 'please']])
  expect(manager.user.value !== undefined).toBe(isAccepted)
})

const bound: AuthCallBackModel = { assessToken: 't', openId: 'o', appId: 'a', loginType: LoginType.wechat }
const create = { type: BindOrCreateAccountType.create, userName: 'new', phone: '', password: '' }

test('what the logins with other apps send', async () => {
  const { thirdParty, account } = start()
  await thirdParty.thirdPartyLogin(LoginType.wechat, { appId: 'a', code: 'c', api: 3 })
  await thirdParty.thirdPartyLogin(LoginType.visitor, { accessToken: 't', openId: 'o' })
  await account.thirdPartyRegisterOrBind(bound, create)
  await account.thirdPartyRegisterOrBind(
    { ...bound, appId: undefined, loginType: LoginType.oneClick },
    create,
  )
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

test.each([
  [{ Result: true, Msg: '10010' }, bound],
  [
    { Result: false, Msg: '10010', data: { Access_token: 'T' } },
    { ...bound, assessToken: 'T' },
  ],
])('credentials without an account are handed on: %j', async (reply, model) => {
  answer = () => reply
  const { thirdParty, manager, offer } = start()
  expect(await thirdParty.thirdPartyLogin(LoginType.wechat, sentCredentials)).toBeInstanceOf(Success)
  expect(offer.value).toEqual(model)
  expect(manager.user.value).toBeUndefined()

  answer = () => ({ Result: true, data: userJson })
  await thirdParty.thirdPartyLogin(LoginType.visitor, sentCredentials)
  await settle()
  expect(offer.value, 'of no use to who has logged in otherwise').toBeUndefined()
})

test.each([
  [{ Result: false, Msg: 'closed' }, 'closed'],
  [{ Result: true, data: [] }, undefined],
  ['nonsense', undefined],
])('the answer %j to another app’s credentials is a failure', async (reply, message) => {
  answer = () => reply
  const { thirdParty, offer } = start()
  const result = await thirdParty.thirdPartyLogin(LoginType.qq, sentCredentials)
  expect(result).toBeInstanceOf(Failure)
  expect(result.message).toBe(message)
  expect(offer.value).toBeUndefined()
})
