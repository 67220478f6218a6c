import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { User } from '#/account/model/user.ts'
import { AccountRemoteService } from '#/account/service/account_remote_service.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { IPushService } from '#/core/contract/push_service.ts'
import { HttpAuthenticationTokenManager } from '#/core/http/http_authentication_token_manager.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow, Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { MemberService } from '#/member/service/member_service.ts'
import { FeedbackType } from '#/member/type/feedback_type.ts'
import { device } from '#/platform/device.ts'
import { disturb } from '#/platform/port.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

const refreshUser = vi.fn(async (): Promise<Result<User>> => new Success(new User()))
const changeUser = vi.fn()
const user = new ValueSubject<User | undefined>(new User())
const loginManager = { user, refreshUser, changeUser, untilLoginChanges: new AbortController().signal }
const picture = new File(['abc'], 'a.jpg', { type: 'image/jpeg' })
let server: TestServer
let service: MemberService

beforeEach(() => {
  vi.clearAllMocks()
  replaceLifeCycle()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  user.next(new User())
  disturb(device, 'getDescription', { answer: { model: 'P1', sdkLevel: 34, release: '14' } })
  server = new TestServer()
  server.answer = { Result: true, Msg: '好' }
  service = new MemberService(server.client, {
    loginManager: loginManager as unknown as IUserLoginManager,
    tokenManager: new HttpAuthenticationTokenManager(undefined, new TimeService()),
    getPasswordRule: () => '6-20位',
    appService: { channel: 'kairon', versionName: '1.2.0' } as IAppService,
    deviceService: { getDeviceId: async () => 'D1' },
    pushService: { pushToken: undefined } as IPushService,
  })
})

const phoneReport =
  'MODEL%3A+P1%2C+SDK%3A+34%2C+VERSION%3A+14%2C+TOKEN%3A+D1%2C+channel%3A+kairon%2C+getuiId%3A+'
const identity = { realName: '林', idNumber: '1', idNumType: '0', phone: '+8526', verifyCode: '1' }

test.each<[string, () => Promise<unknown>]>([
  [
    'POST account/sendresetmessage?handset=*&api=2&imgcode=ab',
    () => service.forgetPwdSendMessageCode('1', 'ab'),
  ],
  ['POST account/resetpwd?handset=*&verifyCode=1&password=*', () => service.forgetPwd('1', '1', 'x')],
  ['POST member/changepwd?oldpwd=*&newpwd=*', () => service.modifyPassword('x', 'y')],
  ['POST account/sendsmsmessage?handset=*&msgtype=6', () => service.bindPhoneSendMessageCode('1')],
  ['POST member/bindhandset?handset=*&password=*&verifyCode=1', () => service.bindPhone('1', '1', 'x')],
  ['POST member/sendmodifyphonemsg', () => service.getOldPhoneMessageCode()],
  ['POST member/sendverifynewphone?handset=*&oldCode=1', () => service.getNewPhoneMessageCode('1', '1')],
  ['POST member/updatephone?oldcode=1&newcode=2&newPhone=*', () => service.modifyPhone('1', '3', '2')],
  ['GET account/ModifyUserName', () => service.getModifyNickNameTips()],
  ['GET account/DoModifyUserName?newUserName=a%26b', () => service.modifyNickName('a&b')],
  ['POST member/uploadheaderpic +file', () => service.modifyAvatar(picture)],
  ['POST member/savedescription?desc=a', () => service.modifyIntroduction('a')],
  ['GET member/jsonshowidentity?lang=1', () => service.fetchIdentifyDropdown(LanguageType.cantonese)],
  ['GET member/GetIdInfo', () => service.fetchIdentifyBoundInfo()],
  ['POST member/sendbindidnumbermsg?handset=', () => service.identifySendMessageCode()],
  ['POST member/sendbindidnumbermsg?handset=*', () => service.identifySendMessageCode('1')],
  [
    'POST member/bindidnumber2?realname=%E6%9E%97&idnumber=*&idnumtype=0&handset=*&verifyCode=1&birthday=&sex=&countrycode=',
    () => service.bindIdentify(identity),
  ],
  [
    `POST tool/feedback?api=2&content=a&qq=9&psversion=14&appversion=1.2.0&model=${phoneReport}&scoreType=0 +imgFile`,
    () => service.feedback({ contact: '9', content: 'a', type: FeedbackType.other, picture }),
  ],
  ['GET tool/getfeedbacktitle?kind=7&id=9007199254740993', () => service.getReportData(7, 9007199254740993n)],
  [
    `POST tool/feedback?content=a&psversion=14&appversion=1.2.0&Kind=1&Id=31&model=${phoneReport}`,
    () => service.report({ kind: 1, id: 31n, content: 'a' }),
  ],
  ['GET member/GetFollowList?type=4', () => service.getFollowedUser(FollowedUserType.forum)],
  ['GET member/GetFollowList?type=4&pageIndex=2', () => service.getFollowedUser(FollowedUserType.forum, 2)],
  [
    'GET member/OprFollow?foType=1&likeId=5&opr=0',
    () => service.toggleFollow(FollowedUserType.prospect, 5, false),
  ],
])('%s', async (expected, ask) => {
  await ask()
  const [{ method, files = [] }] = server.sent as [(typeof server.sent)[0]]
  // Encrypted values are long and differ each time, so "*" takes their place.
  const address = server.asked[0]!.replace(/^api\//, '').replace(/=[\w%]{170,}/g, '=*')
  expect([`${method} ${address}`, ...files.map(({ field }) => `+${field}`)].join(' ')).toBe(expected)
})

test.each<[string, unknown, refreshes: number]>([
  ['agreed to', { Result: true }, 1],
  ['refused', { Result: false, Msg: '验证码错误' }, 0],
  ['refused without a word', { Result: false }, 0],
  ['answered by something else', '<html>', 1],
])('the user is right after a change that was %s', async (_, answer, refreshes) => {
  server.answer = answer
  const result = await service.bindPhone('1', '1', 'x')
  expect(result instanceof Success).toBe((answer as { Result?: boolean }).Result === true)
  expect(refreshUser).toHaveBeenCalledTimes(refreshes)
})

test.each<[string, string | undefined, isMade: boolean]>([
  ['has come', 'a fan', true],
  ['has not come', 'old', false],
  ['can’t be asked for', undefined, false],
])('an introduction without an answer that %s', async (_, desc, isMade) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  server.answer = '<html>'
  refreshUser.mockImplementationOnce(async () => {
    if (desc === undefined) return new Promise(() => {})
    user.next(Object.assign(new User(), { desc }))
    return new Success(user.value)
  })
  const outcome = service.modifyIntroduction('a fan')
  await vi.advanceTimersByTimeAsync(3000)
  expect((await outcome) instanceof Success).toBe(isMade)
})

test('a server that gives no answer frees the form after 15 seconds', async () => {
  server.answer = new Promise(() => {})
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const outcome = Promise.all([service.getOldPhoneMessageCode(), service.modifyIntroduction('a')])
  await vi.advanceTimersByTimeAsync(15_000)
  expect(await outcome).toEqual([expect.any(Failure), expect.any(Failure)])
  expect(refreshUser).toHaveBeenCalledOnce()
})

test('a changed user who could not be loaded at once is loaded later', async () => {
  vi.useFakeTimers()
  refreshUser.mockResolvedValueOnce(new Failure())
  expect(await service.modifyNickName('a')).toBeInstanceOf(Success)
  expect(refreshUser).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(refreshUser).toHaveBeenCalledTimes(2)
  vi.useRealTimers()
})

test('after a password reset without a login, no user is loaded', async () => {
  user.next(undefined)
  expect(await service.forgetPwd('1', '1', 'x')).toBeInstanceOf(Success)
  expect(refreshUser).not.toHaveBeenCalled()
})

test.each<[string, string, () => Promise<Result<unknown>>]>([
  ['a reset password', '6-20位', () => service.forgetPwd('1', '1', 'x'.repeat(100))],
  ['a new password', '6-20位', () => service.modifyPassword('x', 'x'.repeat(100))],
  ['a first password', '6-20位', () => service.bindPhone('1', '1', 'x'.repeat(100))],
  ['an introduction', '内容不能超过1000字', () => service.modifyIntroduction('字'.repeat(1001))],
  ['a report', '内容不能超过1000字', () => service.report({ kind: 1, id: 1n, content: '字'.repeat(1001) })],
])('%s that is too long is refused before the server sees it', async (_, words, send) => {
  expect(await send()).toEqual(new Failure({ message: words }))
  expect(server.sent).toEqual([])
})

test('a verified identity is known without another request', async () => {
  await service.bindIdentify(identity)
  expect(changeUser).toHaveBeenCalledWith({ isBindIdNumber: true })
  expect(refreshUser).not.toHaveBeenCalled()
})

test('missing values of an identity are empty', async () => {
  server.answer = { Result: true, data: { RealName: '林*', Country: null, IdNumber: 44 } }
  const bound = dataOrThrow(await service.fetchIdentifyBoundInfo())
  expect(bound).toMatchObject({ realName: '林*', country: '', birthday: '', idNumber: '44' })
})

const outline = (result: Result<unknown>) =>
  result instanceof Failure ? `refused: ${result.message}` : `taken: ${result.message}`

test.each<[string, () => Promise<unknown>]>([
  ['a new name', () => service.modifyNickName('a')],
  ['a follow', () => service.toggleFollow(FollowedUserType.prospect, 5, true)],
])('%s goes through to its answer, although it is sent like a read', async (_, send) => {
  const sent = send()
  service.dispose()
  expect(await sent).toBeInstanceOf(Success)
})

test.each<[unknown, string]>([
  ['举报成功，我们会尽快处理', 'taken: 举报成功，我们会尽快处理'],
  ['我們會盡快處理', 'taken: 我們會盡快處理'],
  ['我們會儘快處理', 'taken: 我們會儘快處理'],
  ['请不要重复举报', 'refused: 请不要重复举报'],
  [{ Result: false, Msg: '请先登录' }, 'refused: 请先登录'],
  ['<html>Not Found</html>', 'refused: undefined'],
])('a report that is answered by %j is %s', async (answer, expected) => {
  server.answer = answer
  expect(outline(await service.report({ kind: 1, id: 1n, content: 'a' }))).toBe(expected)
})

test.each<[string, () => Promise<Result>]>([
  ['a report', () => service.report({ kind: 1, id: 1n, content: 'a' })],
  ['an unfollow', () => service.toggleFollow(FollowedUserType.prospect, 1, false)],
  ['a scanned login', () => new AccountRemoteService(server.client, {} as never).scanLoginConfirm('7')],
])('%s fails with the end of the login, which the app tells by itself', async (_, send) => {
  server.endLogin()
  expect(await send()).toMatchObject({ error: server.refusal })
})

test('a feedback tells whether the professional mode opens', async () => {
  const send = () => service.feedback({ contact: '', content: '', type: FeedbackType.ad })
  expect(await send()).toEqual(new Success(false, '好'))
  server.answer = { Result: true, data: { isPro: true } }
  expect(dataOrThrow(await send())).toBe(true)
})

const follow = { UserId: 1, UserName: 'a', HeaderPic: '', descList: [{ redText: '近10中8', otherText: '' }] }
test.each<[unknown, unknown]>([
  [{ status: 0, data: { PageIndex: 1, PageCount: 2, list: [follow] } }, [1, 2]],
  [{ status: 0, data: { PageIndex: 2, PageCount: 2, list: [] } }, [0, undefined]],
  [{ status: 0 }, [0, undefined]],
  [{ status: 0, data: { list: [null, { ...follow, HeaderPic: null, descList: null }] } }, [1, undefined]],
  [{ data: { list: [follow] } }, 'failed'],
])('%j has users and a next page: %j', async (answer, expected) => {
  server.answer = answer
  const result = await service.getFollowedUser(FollowedUserType.prospect)
  const seen = result instanceof Failure ? 'failed' : [result.data.items.length, result.data.nextPageIndex]
  expect(seen).toEqual(expected)
})
