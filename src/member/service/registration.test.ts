/*
 * Checks how a Registration goes on after an attempt that got no answer or a refusal. Both remote
 * services are mocks: a test queues their results, makes two attempts with one Registration, then
 * looks at the second outcome and the calls made. Each test needs a fresh Registration, because
 * the instance remembers that an answer was lost.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { User } from '#/account/model/user.ts'
import { userJson } from '#/account/test_account.ts'
import { BindOrCreateAccountType } from '#/account/type/bind_or_create_account_type.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { HttpRefusalException } from '#/core/http/http_errors.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { Registration } from '#/member/service/registration.ts'

const account = { assessToken: 't', openId: 'o', loginType: LoginType.wechat }
const choice = { type: BindOrCreateAccountType.create, userName: 'fan', phone: '', password: '' }
const { signal } = new AbortController()
const refused = new Failure({ error: new HttpRefusalException({ title: 'no' }) })
const unanswered = new Failure({ error: new Error('lost') })
const loggedIn = new Success(User.fromJson(userJson))

const thirdPartyRegisterOrBind = vi.fn()
const loginIfBound = vi.fn()
let registration: Registration

beforeEach(() => {
  // Also drops queued results that a test has left over: three of the four cases below never reach
  // the second registration.
  vi.resetAllMocks()
  // biome-ignore lint/suspicious/noExplicitAny: a registration needs no other operation.
  registration = new Registration({ thirdPartyRegisterOrBind } as any, { loginIfBound } as any, account)
})

// The columns are the case, the answer of loginIfBound, the outcome of the second attempt and the
// number of registrations after both attempts.
test.each([
  ['the account exists', loggedIn, loggedIn, 1],
  ['there is no account yet', new Success(account), loggedIn, 2],
  ['the credentials are used up', refused, undefined, 1],
  ['there is no answer again', unanswered, unanswered, 1],
])('after a lost answer, when %s', async (_, known, outcome, registrations) => {
  thirdPartyRegisterOrBind.mockResolvedValueOnce(unanswered).mockResolvedValueOnce(loggedIn)
  expect(await registration.attempt(choice, signal)).toBe(unanswered)
  loginIfBound.mockResolvedValueOnce(known)
  // This is toEqual and not toBe, since an existing account comes back in a new Success around the
  // same user.
  expect(await registration.attempt(choice, signal)).toEqual(outcome)
  expect(thirdPartyRegisterOrBind).toHaveBeenCalledTimes(registrations)
})

test('after a refusal the next attempt registers at once', async () => {
  thirdPartyRegisterOrBind.mockResolvedValueOnce(refused).mockResolvedValueOnce(loggedIn)
  await registration.attempt(choice, signal)
  expect(await registration.attempt(choice, signal)).toBe(loggedIn)
  expect(loginIfBound).not.toHaveBeenCalled()
})
