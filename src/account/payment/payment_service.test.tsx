import { beforeEach, describe, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { PaymentService } from '#/account/payment/payment_service.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import type { Payment, PayOutcome } from '#/core/contract/payment_service.ts'
import type { IToastService } from '#/core/contract/toast_service.ts'
import { HttpResult, HttpResultType } from '#/core/http/http_result.ts'
import { integer } from '#/core/json/read_json.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { mount } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { Login } from '#/pages/member.ts'
import { CouponPay, MoneyExchangeDetail, Recharge } from '#/pages/wallet.ts'

const Topic = declarePage()('Topic')
const Match = declarePage()('Match')

const coupon: CouponSelectResult = { ticketId: 3, ticketYuanbao: 0, realCost: 0 }

/** Stands for the coupon sheet. */
function Sheet({ price }: { price: number }) {
  const close = useClose<CouponSelectResult>()
  return (
    <button type="button" onClick={() => close(coupon)}>
      pay {price}
    </button>
  )
}

PageRouter.register({
  ...route(Topic, () => 'a topic'),
  ...route(Match, () => 'a match'),
  ...route(Login, () => 'log in'),
  ...route(Recharge, () => 'top up'),
  ...route(MoneyExchangeDetail, () => 'ledger'),
  ...route(CouponPay, ({ yuanbao }) => <Sheet price={yuanbao} />),
})

const userWith = (values: Partial<User> = {}) => Object.assign(User.fromJson(userJson), values)

/** The user as the server has him; a failure when it gives no answer. */
let onServer: User | Failure
let user: ValueSubject<User | undefined>
let toasts: string[]
let payments: PaymentService

const refreshUser = vi.fn(async (): Promise<Result<User>> => {
  if (onServer instanceof Failure) return onServer
  user.next(onServer)
  return new Success(onServer)
})

beforeEach(async () => {
  vi.clearAllMocks()
  onServer = userWith({ yuanbao: 100 })
  user = new ValueSubject<User | undefined>(onServer)
  toasts = []
  payments = new PaymentService(
    { user, refreshUser } as Partial<IUserLoginManager> as IUserLoginManager,
    { show: (message) => toasts.push(message) } as Partial<IToastService> as IToastService,
    { d() {}, e() {} },
  )
  router.setNewRoutePath(new RoutePageStack('/topic'))
  mount(<RouterHost isLoggedIn loginPage={() => null} homeLocation="/topic" failure={() => null} />)
  await expect.element(page.getByText('a topic')).toBeVisible()
})

const send = vi.fn<(choice?: CouponSelectResult) => Promise<Result<HttpResult>>>()
const accepted = (values: Partial<HttpResult> = {}) =>
  new Success(new HttpResult({ result: true, ...values }))
const refused = (values: Partial<HttpResult> = {}) =>
  new Success(new HttpResult({ result: false, ...values }))
const { bindPhone } = HttpResultType
/** The server has charged him, whatever it then answers. */
const charged = (answer: Result<HttpResult>) => async () => {
  onServer = userWith({ yuanbao: (user.value?.yuanbao ?? 0) - 10 })
  return answer
}
const broken = new Failure({ message: '网络请求失败，请稍后重试' })
const noAnswer = '没有收到服务器的结果，请先查看明细，不要重复提交。'

const plain: Payment = { what: 'topic 1', send }
const isShown = (text: string) => page.getByText(text, { exact: true }).elements().length > 0

describe('what the server answers, and what the user hears', () => {
  const reader = { read: integer }
  const speaker = { successMessage: ({ yuanbao }: { yuanbao: number }) => `${yuanbao} left` }

  test.each<
    [string, Partial<Payment<unknown>>, () => Promise<Result<HttpResult>>, object, string | undefined]
  >([
    ['done, in its words', speaker, charged(accepted({ msg: '购买成功' })), { kind: 'paid' }, '购买成功'],
    ['done, without words', speaker, charged(accepted()), { kind: 'paid' }, '90 left'],
    [
      'done, and nobody has words',
      reader,
      charged(accepted({ data: 7 })),
      { kind: 'paid', data: 7 },
      '操作成功',
    ],
    ['refused, with a reason', {}, async () => refused({ msg: '价格已变' }), { kind: 'refused' }, '价格已变'],
    ['refused, without one', {}, async () => refused(), { kind: 'refused' }, '操作失败，请稍后重试'],
    [
      'accepted, but no phone is bound',
      {},
      async () => accepted({ type: bindPhone, msg: 'bind' }),
      { kind: 'refused' },
      'bind',
    ],
    ['unreadable, and charged', reader, charged(accepted({ data: '?' })), { kind: 'paid' }, '操作成功'],
    [
      'unreadable, and not charged',
      reader,
      async () => accepted({ data: '?' }),
      { kind: 'unknown' },
      undefined,
    ],
    ['nothing, and charged', speaker, charged(broken), { kind: 'paid' }, '90 left'],
    ['nothing, and not charged', {}, async () => broken, { kind: 'unknown' }, undefined],
    [
      'nothing at all, and it throws',
      {},
      () => Promise.reject(new Error('?')),
      { kind: 'unknown' },
      undefined,
    ],
  ])('%s', async (_, own, answer, outcome, toast) => {
    send.mockImplementation(answer)
    expect(await payments.pay({ ...plain, ...own })).toMatchObject(outcome)
    expect(toasts).toEqual(toast ? [toast] : [])
    await expect.poll(() => isShown(noAnswer)).toBe(!toast)
    expect(send).toHaveBeenCalledOnce()
    expect(user.value).toBe(onServer)
  })
})
