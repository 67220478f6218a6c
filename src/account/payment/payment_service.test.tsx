/*
 * Runs whole payments through `PaymentService` with the real router and dialogs, against a fake
 * server made of `send`, `refreshUser` and `onServer`. `send` gives the answer to a payment and,
 * by replacing `onServer`, decides whether coins or coupons are gone. `refreshUser` copies
 * `onServer` into `user`, and from that difference the payment flow finds out what happened when
 * an answer is missing. Each test begins on the topic page with 100 coins and empty storage, and
 * acts as the user by tapping and navigating.
 */
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { PaymentService } from '#/account/payment/payment_service.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import type { Payment, PayOutcome } from '#/core/contract/payment_service.ts'
import { HttpResult, HttpResultType } from '#/core/http/http_result.ts'
import { integer } from '#/core/json/read_json.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { Login } from '#/pages/member.ts'
import { CouponPay, MoneyExchangeDetail, Recharge } from '#/pages/wallet.ts'
import { ConfirmDialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { tap } from '#/ui/view_kit/test_tap.ts'

const Topic = declarePage()('Topic')
const Match = declarePage()('Match')

/**
 * `realCost` is 0, so a payment with this coupon takes no coins, although `plain` has a price of
 * 10. Only the number of coupons can then show that it was done.
 */
const coupon: CouponSelectResult = { ticketId: 3, ticketYuanbao: 0, price: 12, realCost: 0 }

/** Takes the place of the coupon sheet. */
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

/** The user as the server knows them. A failure if the server gives no answer. */
let onServer: User | Failure
let user: SeededSubject<User | undefined>
let login: AbortController
let toasts: string[]
/**
 * The stored data of the phone. It outlives a `PaymentService`, so a second `startApp` finds what
 * the first has written.
 */
let phone: Map<string, string>
let payments: PaymentService

/**
 * Changes `user` only on success, so after a failure the app keeps the old balance. It is a mock
 * so that a test can replace a single answer.
 */
const refreshUser = vi.fn(async (): Promise<Result<User>> => {
  if (onServer instanceof Failure) return onServer
  user.next(onServer)
  return new Success(onServer)
})

function startApp(): PaymentService {
  const show = (message: string) => {
    toasts.push(message)
    return () => {}
  }
  return new PaymentService(
    {
      user,
      refreshUser,
      untilLoginChanges: login.signal,
    } as Partial<IUserLoginManager> as IUserLoginManager,
    { show },
    { d() {}, e() {} },
    memoryStorage(phone),
  )
}

beforeEach(async () => {
  vi.clearAllMocks()
  onServer = userWith({ yuanbao: 100 })
  user = new ValueSubject<User | undefined>(userWith({ yuanbao: 100 }))
  login = new AbortController()
  toasts = []
  phone = new Map()
  // Has to come after the lines above, because the service is given `user`, the signal of `login`
  // and `phone` as they are at this moment.
  payments = startApp()
  mountAt('/topic')
  await expect.element(page.getByText('a topic')).toBeVisible()
})

const send = vi.fn<(choice?: CouponSelectResult) => Promise<Result<HttpResult>>>()
const accepted = (values: Partial<HttpResult> = {}) =>
  new Success(new HttpResult({ result: true, ...values }))
const refused = (values: Partial<HttpResult> = {}) =>
  new Success(new HttpResult({ result: false, ...values }))
const { bindPhone } = HttpResultType
/** The server takes the coins, whatever it answers afterwards. */
const charged = (answer: Result<HttpResult>) => async () => {
  // Counts from the balance the app has just read before sending, so 100 becomes 90, and a second
  // charge makes it 80.
  onServer = userWith({ yuanbao: (user.value?.yuanbao ?? 0) - 10 })
  return answer
}
/**
 * A `Failure` instead of an `HttpResult`: the app can't tell whether the server has done anything.
 * An `HttpResult` with `result: false` is a clear refusal.
 */
const broken = new Failure({ message: '网络请求失败，请稍后重试' })
/**
 * One coupon fewer, the same 100 coins, and no answer. That proves a payment only if the user
 * chose a coupon for it; otherwise the coupon may just have expired.
 */
const couponGone = async () => {
  onServer = userWith({ yuanbao: 100, couponNum: user.value!.couponNum - 1 })
  return broken
}
const noAnswer = '没有收到服务器的结果，请先查看明细，不要重复提交。'

/**
 * Has neither a sheet nor a question, so it is sent without a tap unless an earlier payment is
 * still open.
 */
const plain: Payment = { what: 'topic 1', price: () => 10, send }
const onRefused = vi.fn()
const isShown = (text: string) => page.getByText(text, { exact: true }).elements().length > 0
const topLocation = () => router.stack.at(-1)!.location
/** Whether no sheet, question or spinner is left on the screen. */
const isFree = () => router.screen.value.every(({ entry }) => entry.isPage)

describe('what the server answers, and what the user is told', () => {
  const reader = { read: integer }
  const speaker = { successMessage: ({ yuanbao }: { yuanbao: number }) => `${yuanbao} left` }

  // Where the answer is missing or unreadable, the balance decides. From 100 to 90 is exactly the
  // price, so the payment counts as done; at 100 it stays unknown. No toast in a row means that
  // the dialog about the missing answer is expected in its place.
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
      charged(accepted({ type: bindPhone, msg: 'bind' })),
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
    ['nothing, and a coupon has expired', {}, couponGone, { kind: 'unknown' }, undefined],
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
    // Holds for the rows without an answer too: the app must not send a payment again by itself,
    // since the first may have been charged.
    expect(send).toHaveBeenCalledOnce()
    // Compares identity: whatever the outcome, the app ends up with the user the server knows
    // last.
    expect(user.value).toBe(onServer)
  })
})

test('if the login has ended, only the app itself says so', async () => {
  send.mockResolvedValue(refused({ type: HttpResultType.login, msg: '请先登录' }))
  expect(await payments.pay(plain)).toMatchObject({ kind: 'refused' })
  expect(toasts).toEqual([])
})

test('after a payment the user waits at most five seconds for the new balance; then it comes by itself', async () => {
  send.mockImplementation(async () => {
    // Set inside `send` so that it hits the refresh after the payment. The one before it has
    // already used the normal answer.
    refreshUser.mockReturnValueOnce(new Promise(() => {}))
    return charged(accepted())()
  })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  // These words need the new balance, which doesn't come in time, so the general ones are shown.
  const outcome = payments.pay({ ...plain, successMessage: () => 'never' })
  await vi.waitFor(() => expect(refreshUser).toHaveBeenCalledTimes(2))
  await vi.advanceTimersByTimeAsync(5000)
  // `toEqual` passes over keys that are undefined, so the outcome may also carry an empty `data`.
  expect(await outcome).toEqual({ kind: 'paid' })
  expect(toasts).toEqual(['操作成功'])
  expect(user.value).toBe(onServer)
})

test('a charge shows in the balance although both the payment and the question after it got no answer', async () => {
  send.mockImplementation(async () => {
    // The flow's own look at the balance fails here, so it can't see the charge and reports
    // "unknown". A later refresh in the background brings the new balance, which is why the next
    // check polls.
    refreshUser.mockResolvedValueOnce(broken)
    return charged(broken)()
  })
  expect(await payments.pay(plain)).toEqual({ kind: 'unknown' })
  await expect.poll(() => user.value).toBe(onServer)
})

describe('other areas get each outcome', () => {
  const sheet = (project: CouponProject) => ({ project, fun: CouponFun.query, id: 1, yuanbao: 12 })
  const ask = (text: string) => async () => (await ConfirmDialog.simple(text)) === 'confirm'
  // The three ways to the request: a sheet, a sheet and then a question, or a question alone.
  // `steps` holds the texts to tap, in that order.
  const callers: Record<string, { payment: Payment<unknown>; steps: string[] }> = {
    'the forum': { payment: { ...plain, coupon: sheet(CouponProject.forum) }, steps: ['pay 12'] },
    'the prediction game': {
      payment: { ...plain, coupon: sheet(CouponProject.guess), confirm: ask('2 free views'), read: integer },
      steps: ['pay 12', '确认'],
    },
    'a subscription': { payment: { ...plain, confirm: ask('for a month'), onRefused }, steps: ['确认'] },
  }

  describe.each(Object.entries(callers))('%s', (_, { payment, steps }) => {
    const pay = async () => {
      // Not awaited yet, because the payment can't go on before the taps below.
      const outcome = payments.pay(payment)
      for (const step of steps) await tap(step)
      return outcome
    }

    test('paid, as only the used coupon shows', async () => {
      send.mockImplementation(couponGone)
      // With the coupon the price is 0, so one coupon fewer and unchanged coins are proof. The
      // subscription uses no coupon and should cost 10 coins, but none are gone.
      expect(await pay()).toEqual({ kind: payment.coupon ? 'paid' : 'unknown' })
    })

    test('paid', async () => {
      send.mockImplementation(charged(accepted({ data: 7 })))
      expect(await pay()).toEqual({ kind: 'paid', data: payment.read && 7 })
      // The request gets the coupon chosen on the sheet, or undefined if there was no sheet.
      expect(send.mock.calls).toEqual([[payment.coupon && coupon]])
    })

    test('refused', async () => {
      send.mockResolvedValue(refused({ type: HttpResultType.recharge, msg: 'too few coins' }))
      expect(await pay()).toMatchObject({ kind: 'refused', reply: { msg: 'too few coins' } })
      // A caller with its own `onRefused` takes over completely: the app then shows no toast and
      // doesn't open the page for topping up.
      expect(onRefused).toHaveBeenCalledTimes(payment.onRefused ? 1 : 0)
      expect([toasts, topLocation()]).toEqual(
        payment.onRefused ? [[], '/topic'] : [['too few coins'], '/recharge'],
      )
    })

    test('unknown, with a way to the ledger', async () => {
      send.mockResolvedValue(broken)
      expect(await pay()).toEqual({ kind: 'unknown' })
      expect(toasts).toEqual([])
      await expect.element(page.getByText(noAnswer)).toBeVisible()
      await tap('查看明细')
      expect(topLocation()).toBe('/moneyexchangedetail')
    })

    test('stopped, silently', async () => {
      const outcome = payments.pay(payment)
      await expect.element(page.getByText(steps[0]!)).toBeVisible()
      router.back()
      expect(await outcome).toEqual({ kind: 'stopped' })
      expect([toasts, send.mock.calls, isFree()]).toEqual([[], [], true])
    })

    // Logging in doesn't continue the payment. The outcome only tells the caller that somebody is
    // logged in now, and nothing has been sent.
    test.each([
      ['loggedIn', 'logs in', userWith()],
      ['stopped', 'turns away', undefined],
    ])('%s, when nobody was logged in and the user %s', async (kind, _, next) => {
      user.next(undefined)
      const outcome = payments.pay(payment)
      await expect.element(page.getByText('log in')).toBeVisible()
      user.next(next)
      router.back()
      expect(await outcome).toEqual({ kind })
      expect([isFree(), send.mock.calls]).toEqual([true, []])
    })
  })
})

// In the second case the failure has no message of its own, so the user reads the general text.
test.each<[string, User | Failure, string]>([
  ['the server gives no answer', broken, broken.message!],
  ['another user is logged in by now', userWith({ userId: 2 }), '操作失败，请稍后重试'],
])('nothing is sent when %s', async (_, next, toast) => {
  onServer = next
  expect(await payments.pay(plain)).toEqual({ kind: 'stopped' })
  expect([toasts, send.mock.calls]).toEqual([[toast], []])
})

describe('one payment at a time', () => {
  const withSheet: Payment = {
    ...plain,
    coupon: { project: CouponProject.forum, fun: CouponFun.query, id: 1, yuanbao: 12 },
  }

  test('a second tap does nothing, on another button too, until the first has ended', async () => {
    send.mockResolvedValue(accepted())
    const first = payments.pay(withSheet)
    expect(await payments.pay(withSheet)).toEqual({ kind: 'stopped' })
    expect(await payments.pay(plain)).toEqual({ kind: 'stopped' })
    await tap('pay 12')
    expect(await first).toEqual({ kind: 'paid' })
    expect(send).toHaveBeenCalledOnce()

    // A question that throws must free the turn as well. Otherwise the payment after it would end
    // as "stopped".
    const failing = payments.pay({ ...plain, confirm: () => Promise.reject(new Error('?')) })
    await expect(failing).rejects.toThrow()
    expect(await payments.pay(plain)).toEqual({ kind: 'paid' })
  })

  test('a sheet or question left open under another page holds up none there', async () => {
    send.mockResolvedValue(accepted())
    const question = async () => (await ConfirmDialog.simple('sure?')) === 'confirm'
    for (const [payment, shown] of [
      [withSheet, 'pay 12'],
      [{ ...plain, confirm: question }, 'sure?'],
    ] as const) {
      const left = payments.pay(payment)
      await expect.element(page.getByText(shown)).toBeVisible()
      void router.navigate(new Match())
      // The new payment takes the turn from the one left behind, which ends silently and takes its
      // sheet or question with it.
      expect(await payments.pay({ ...plain, what: 'match' })).toEqual({ kind: 'paid' })
      expect(await left).toEqual({ kind: 'stopped' })
      router.back()
      expect(isFree()).toBe(true)
    }
    // One request per round, both for the match.
    expect(send).toHaveBeenCalledTimes(2)
  })

  test('the sheet of one user closes when another logs in', async () => {
    const left = payments.pay(withSheet)
    await expect.element(page.getByText('pay 12')).toBeVisible()
    // Stands for a change of login. Nothing has been sent yet, so the flow gives up its turn and
    // the sheet closes.
    login.abort()
    expect(await left).toEqual({ kind: 'stopped' })
    expect([toasts, send.mock.calls, isFree()]).toEqual([[], [], true])
  })

  test('a payment that still waits for an answer about the user gives way to one on another page', async () => {
    send.mockResolvedValue(accepted())
    let answer = (_: Result<User>) => {}
    refreshUser.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
    const left = payments.pay(plain)
    await vi.waitFor(() => expect(refreshUser).toHaveBeenCalled())
    void router.navigate(new Match())
    expect(await payments.pay({ ...plain, what: 'match' })).toEqual({ kind: 'paid' })
    // The answer comes after the turn was lost. The old payment must notice that and stop, or it
    // would be sent as a second one.
    answer(new Success(userWith()))
    expect(await left).toEqual({ kind: 'stopped' })
    expect(send).toHaveBeenCalledOnce()
  })

  test('once the request is out, "back" does nothing, and another page is told to wait', async () => {
    let answer = (_: Result<HttpResult>) => {}
    send.mockReturnValue(new Promise((resolve) => (answer = resolve)))
    const first = payments.pay(plain)
    await vi.waitFor(() => expect(send).toHaveBeenCalled())
    router.back()
    // The spinner is still there. A request that is out can't be taken back, so its payment keeps
    // the turn, even against another page.
    expect(isFree()).toBe(false)
    void router.navigate(new Match())
    expect(await payments.pay({ ...plain, what: 'match' })).toEqual({ kind: 'stopped' })
    expect(toasts).toEqual(['正在支付，请稍候'])
    answer(accepted({ msg: 'bought' }))
    expect(await first).toEqual({ kind: 'paid' })
    expect(toasts).toEqual(['正在支付，请稍候', 'bought'])
  })
})

const changed = '价格已变动，请重新确认'
const repeat = '上次支付没有结果，仍可能扣款。确定再付一次吗？'

// A payment is noted down before it is sent and struck out once a clear answer comes. So an app
// that ended while waiting and one that got no answer leave the same note, and both lead to the
// question.
test.each<[string, Result<HttpResult> | undefined, isAsked: boolean]>([
  ['before the answer', undefined, true],
  ['after a refusal', refused(), false],
  ['after the payment', accepted(), false],
  ['after no answer came', broken, true],
])('if the app ended %s, paying for the same again asks first: %3$s', async (_, answer, isAsked) => {
  send.mockReturnValue(answer ? Promise.resolve(answer) : new Promise(() => {}))
  const first = payments.pay(plain)
  await (answer ? first : vi.waitFor(() => expect(send).toHaveBeenCalled()))

  router.setNewRoutePath(new RoutePageStack('/match'))
  // A new service over the same `phone` plays the restarted app.
  payments = startApp()
  send.mockResolvedValue(accepted())
  const second = payments.pay(plain)
  if (isAsked) {
    await expect.element(page.getByText(repeat)).toBeVisible()
    await tap('确认')
  }
  expect(await second).toEqual({ kind: 'paid' })
  // No tap this time: the clear answer to the second payment has settled the note of the first.
  expect(await payments.pay(plain)).toEqual({ kind: 'paid' })
})

describe('after a payment without an answer, paying for the same', () => {
  // The server takes the coins only now, after the app has reported "unknown". The app learns of
  // it when it next refreshes the user.
  const chargeLate = (coins = 10) => {
    onServer = userWith({ yuanbao: 100 - coins })
  }
  beforeEach(async () => {
    send.mockResolvedValue(broken)
    await payments.pay(plain)
    await tap('知道了')
    send.mockClear()
    send.mockResolvedValue(accepted())
  })

  // The balance has fallen from 100 to 90, exactly the open payment's price, so this tap reports
  // that one as paid instead of sending another. That settles it, and the next tap buys again.
  test('finds that it was done, and pays anew the next time', async () => {
    chargeLate()
    expect(await payments.pay(plain)).toEqual({ kind: 'paid' })
    expect(send).not.toHaveBeenCalled()
    expect(await payments.pay(plain)).toEqual({ kind: 'paid' })
    expect(send).toHaveBeenCalledOnce()
  })

  // In the last row the coins go while the question is open. The flow reads the user once more
  // after a yes, so it finds the charge and sends nothing.
  test.each<[string, 'stopped' | 'paid', sent: number, () => unknown]>([
    ['is declined', 'stopped', 0, () => tap('取消')],
    ['is left by "back"', 'stopped', 0, () => router.back()],
    ['is wanted', 'paid', 1, () => tap('确认')],
    ['is done while the user thinks about it', 'paid', 0, () => [chargeLate(), tap('确认')]],
  ])('asks first: it %s', async (_, kind, sent, decide) => {
    const outcome = payments.pay(plain)
    await expect.element(page.getByText(repeat)).toBeVisible()
    await decide()
    expect(await outcome).toEqual({ kind })
    expect(send).toHaveBeenCalledTimes(sent)
  })

  // Fewer coins prove nothing if something else may have taken them: another payment in the app, a
  // purchase after which `forgetBalances` is called even though the 10 coins match, or a fall of 2
  // where the price is 10.
  test.each<[string, () => unknown]>([
    ['a payment in the app', () => payments.pay({ ...plain, what: 'topic 2' })],
    ['a purchase on a web page', () => [chargeLate(), payments.forgetBalances()]],
    ['something at another price', () => chargeLate(2)],
  ])('asks also when the user has fewer coins, because of %s', async (_, spend) => {
    send.mockImplementation(charged(accepted()))
    await spend()
    send.mockClear()
    const outcome = payments.pay(plain)
    await tap('确认')
    expect(await outcome).toEqual({ kind: 'paid' })
    expect(send).toHaveBeenCalledOnce()
  })

  // Open payments are kept per user, so somebody else's doesn't hold this one up.
  test('asks no other user', async () => {
    const other = userWith({ userId: 2 })
    onServer = other
    user.next(other)
    expect(await payments.pay(plain)).toEqual({ kind: 'paid' })
    expect(send).toHaveBeenCalledOnce()
  })
})

describe('after a month of membership without an answer, a whole year', () => {
  const membership = (name: string, price: number): Payment => ({
    what: 'vip',
    // Both memberships share `what` and differ in `which`, so an open payment for one is also
    // found when the user pays for the other.
    which: () => name,
    price: () => price,
    send,
  })
  const [month, year] = [membership('month', 24), membership('year', 198)]
  beforeEach(async () => {
    send.mockResolvedValueOnce(broken)
    expect(await payments.pay(month)).toEqual({ kind: 'unknown' })
    await tap('知道了')
    send.mockClear()
  })

  test('isn’t paid if the month turns out to be, and the user reads which one they have', async () => {
    // 100 less the 24 for the month. The open payment is proved, but it isn't the one wanted now,
    // so the outcome for the year is a refusal that names the month.
    onServer = userWith({ yuanbao: 76 })
    expect(await payments.pay(year)).toMatchObject({ kind: 'refused' })
    expect(toasts).toEqual(['上次的支付已成功：month。这次没有支付。'])
    expect(send).not.toHaveBeenCalled()
  })

  test('is paid after a question, and the month is still asked about later', async () => {
    send.mockResolvedValue(accepted({ msg: 'a year' }))
    // Paying for the year settles only the year. The month is still open, so the second round asks
    // again.
    for (const payment of [year, month]) {
      const outcome = payments.pay(payment)
      await expect.element(page.getByText(repeat)).toBeVisible()
      await tap('确认')
      expect(await outcome).toEqual({ kind: 'paid' })
    }
    expect(toasts).toEqual(['a year', 'a year'])
  })
})

describe('a request that names no price isn’t sent when, after the last question,', () => {
  const present = vi.fn<NonNullable<Payment['loadPrice']>>()
  const looks = (queryTicket: number) => {
    onServer = userWith({ yuanbao: 100, queryTicket })
  }
  // `ticket` names the field of the user that counts the free looks. While it is above 0, the
  // price isn't loaded at all.
  const prediction: Payment = { ...plain, ticket: 'queryTicket', loadPrice: present }

  // The loaded price has to equal the 10 coins of `plain`, so 11 stops the payment. In the last
  // row the count of free looks falls from 1 to 0, which is enough by itself, whatever the price.
  test.each<[string, before: number, change: () => unknown, PayOutcome['kind'], string]>([
    ['the price has risen', 0, () => present.mockResolvedValue(new Success(11)), 'changed', changed],
    ['the price is unknown', 0, () => present.mockResolvedValue(broken), 'stopped', broken.message!],
    ['the last free look is gone', 1, () => looks(0), 'changed', changed],
  ])('%s', async (_, before, change, kind, toast) => {
    present.mockResolvedValue(new Success(10))
    looks(before)
    // Changes the server while the question is open: after the flow has read what the user agrees
    // to, and before it reads the user again.
    const confirm = async () => {
      await change()
      return true
    }
    expect(await payments.pay({ ...prediction, confirm })).toEqual({ kind })
    expect([toasts, send.mock.calls]).toEqual([[toast], []])

    // The counterpart: if nothing changes during the question, the same payment goes through, by
    // price or by free look.
    send.mockResolvedValue(accepted())
    looks(before)
    present.mockResolvedValue(new Success(10))
    expect(await payments.pay({ ...prediction, confirm: async () => true })).toEqual({ kind: 'paid' })
  })
})
