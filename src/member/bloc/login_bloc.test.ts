/*
 * Checks how the login form builds phone numbers, decides whether a login can be sent, remembers
 * the last number and uses up pictures. The account and member services are mocks, while the
 * storage works on a map that lives for one test. Each test drives a fresh bloc and then looks at
 * its form and at the calls that reached the mocks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { fullPhone, type PhoneArea } from '#/account/type/phone_area.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { isCanLogin, LoginBloc, type LoginForm } from '#/member/bloc/login_bloc.ts'
import { isMessageCodeEnabled } from '#/member/bloc/phone_bloc.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

const accountService = { login: vi.fn(), loginBySms: vi.fn(), loginSendMessageCode: vi.fn() }
const memberService = { getImageCode: vi.fn(async () => new Success(new Uint8Array())) }
const demands = { changePassword() {}, messageCode() {} }
let phone: Map<string, string>
let bloc: LoginBloc

/**
 * Each call reads the same `phone` map again, so a second call acts like opening the login page
 * later on the same device.
 */
const open = () =>
  new LoginBloc(
    memoryStorage(phone),
    accountService as unknown as IAccountRemoteService,
    memberService as unknown as IMemberService,
  )

beforeEach(() => {
  // Forgets the recorded calls but keeps the implementation of `getImageCode`, which the bloc
  // still needs.
  vi.clearAllMocks()
  phone = new Map()
  bloc = open()
})
afterEach(() => {
  bloc.dispose()
})

// A mainland number goes without its prefix and a Macau number gets one. In the last area the user
// types the prefix as part of the number, so it stays as typed.
test.each<[PhoneArea, string, string]>([
  ['+86', '138', '138'],
  ['+853', '138', '+853138'],
  ['其他', '+1138', '+1138'],
])('in the area %s the number %s is known as %s', (phoneArea, typed, known) => {
  expect(fullPhone({ phoneArea, phone: typed })).toBe(known)
})

// Each part is laid over the form of a new bloc, so fields that are not named keep their empty or
// false defaults. The last row has no `imageCode` but still passes, because `isPictureRead`
// replaces it.
test.each<[Partial<LoginForm>, boolean]>([
  [{ phone: '1', password: 'x' }, true],
  [{ phone: '', password: 'x' }, false],
  [{ phone: '1', messageCode: '1', imageCode: 'a' }, false],
  [{ phone: '1', messageCode: '1', imageCode: 'a', isLoginBySms: true }, true],
  [{ phone: '1', messageCode: '1', imageCode: ' ', isLoginBySms: true }, false],
  [{ phone: '1', password: 'x', imageCode: 'a', isLoginBySms: true }, false],
  [{ phone: '1', messageCode: '1', isPictureRead: true, isLoginBySms: true }, true],
])('%j can log in: %s', (part, can) => {
  expect(isCanLogin({ ...bloc.form.value, ...part })).toBe(can)
})

test('the number of the last login comes back with its area', async () => {
  bloc.change({ phoneArea: '+852', phone: '6123', password: 'x' })
  accountService.login.mockResolvedValueOnce(new Failure())
  await bloc.login(demands)
  // The failed login has stored nothing, so a newly opened form is still empty.
  expect(open().form.value.phone).toBe('')
  accountService.login.mockResolvedValueOnce(new Success())
  await bloc.login(demands)
  expect(accountService.login).toHaveBeenLastCalledWith('+8526123', 'x', demands, expect.any(AbortSignal))
  // The area and the typed digits come back separately, although the server got them joined as
  // `+8526123`. The password is not stored.
  expect(open().form.value).toMatchObject({ phoneArea: '+852', phone: '6123', password: '' })
})

test('each picture can only be used for one SMS code', async () => {
  bloc.change({ phone: '1', imageCode: 'a' })
  expect(isMessageCodeEnabled(bloc.form.value)).toBe(true)
  accountService.loginSendMessageCode.mockResolvedValue(new Success())
  await bloc.sendMessageCode()
  expect(bloc.form.value).toMatchObject({ imageCode: '', isPictureRead: true })
  expect(isMessageCodeEnabled(bloc.form.value)).toBe(false)
  // The bloc starts with password login and loads no picture then, so this one call comes from
  // `sendMessageCode`.
  expect(memberService.getImageCode).toHaveBeenCalledOnce()
})

// Only the second failure carries an `error`, which marks a request without an answer. The picture
// may still be unused then, so it stays, together with the typed code.
test.each<[string, Result, pictures: number, typed: string]>([
  ['refused', new Failure({ message: 'wrong' }), 1, ''],
  ['lost on the way', new Failure({ message: 'offline', error: new Error('offline') }), 0, 'a'],
])('a request for a code that is %s', async (_, answer, pictures, typed) => {
  bloc.change({ phone: '1', imageCode: 'a' })
  accountService.loginSendMessageCode.mockResolvedValue(answer)
  expect(await bloc.sendMessageCode()).toBeInstanceOf(Failure)
  expect(memberService.getImageCode).toHaveBeenCalledTimes(pictures)
  expect(bloc.form.value.imageCode).toBe(typed)
})
