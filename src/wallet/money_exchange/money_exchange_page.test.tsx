/*
 * Runs the exchange page in a browser with the real router and replaced services. `open` builds a
 * stack with the form above a detail page, and the tests then compare the paths on that stack with
 * what each outcome should leave. They cover a missing card, a card that fails to load and the
 * outcomes of a payment. The mocks and `user` are shared by the tests, so `beforeEach` resets the
 * mocks and `open` makes a new user.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IPaymentService, type Payment, type PayOutcome } from '#/core/contract/payment_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { MoneyExchangeDetail } from '#/pages/wallet.ts'
import type { BindInfoModel } from '#/wallet/money_exchange/bind_info_model.ts'
import { MoneyExchangePage } from '#/wallet/money_exchange/money_exchange_page.tsx'
import type { SubmitDepositResult } from '#/wallet/money_exchange/submit_deposit_result.ts'
import { BindBankCard, MoneyExchange } from '#/wallet/routes.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'

// The neighbouring pages are mere words, since only their paths matter here.
PageRouter.register({
  ...route(MoneyExchangeDetail, () => 'ledger'),
  ...route(MoneyExchange, () => <MoneyExchangePage />),
  ...route(BindBankCard, () => 'bind'),
})

/**
 * Holds just the members that the form reads; the cast stands in for the others.
 */
const card = { isBind: true, bank: '交通银行', bankCode: 'comm', bankNumber: '****7890' } as BindInfoModel
const getBindInfo = vi.fn<IWalletService['getBindInfo']>()
const sendMoneyExchangeCode = vi.fn(async () => new Success())
const submitMoneyExchange = vi.fn(async () => new Success(new HttpResult({ result: true })))
const pay = vi.fn<(payment: Payment<SubmitDepositResult>) => Promise<PayOutcome<SubmitDepositResult>>>()
/**
 * Set by `open`. A test can push a new user through it while the page is showing.
 */
let user: SeededSubject<User | undefined>

/**
 * The paths from the bottom of the stack to the top, so the last one is the page on show.
 */
const locations = () => router.stack.map(({ location }) => location)
/**
 * Locators search only when they are used, so they can be made before anything is mounted.
 */
const cardLine = page.getByText('交通银行(****7890)')
const amount = page.getByRole('textbox', { name: '输入兑换数额' })
const code = page.getByRole('textbox', { name: '输入验证码' })
const submit = page.getByRole('button', { name: '提交' })

beforeEach(() => {
  vi.resetAllMocks()
  // The reset has just removed this answer, so it must be given again for each test.
  getBindInfo.mockResolvedValue(new Success(card))
})

function open(isBind: boolean) {
  user = new ValueSubject<User | undefined>({ userId: 1, isBind } as User)
  // Replaces the stack that the previous test left behind. The detail page lies below the form, so
  // that closing the form has a page to return to.
  router.setNewRoutePath(new RoutePageStack('/moneyexchangedetail'))
  void router.navigate(new MoneyExchange())
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <RouterHost
        isLoggedIn
        loginPage={() => null}
        homeLocation="/moneyexchangedetail"
        failure={() => null}
      />
    </div>,
    {
      services: servicesOf(
        [IUserLoginManager, { user }],
        [IAppearanceService, { getMonetaryUnit: () => '球币' }],
        [IToastService, { show: () => () => {} }],
        [IPaymentService, { pay: pay as IPaymentService['pay'] }],
        [IWalletService, { getBindInfo, sendMoneyExchangeCode, submitMoneyExchange }],
      ),
    },
  )
}

test('without a card everything leads to binding one; with a card the form appears', async () => {
  open(false)
  await page.getByRole('button', { name: '发送验证码' }).click()
  await vi.waitFor(() => expect(locations().at(-1)).toBe('/bindbankcard'))
  // The button for the code led to the binding page instead of sending one. The card wasn't
  // fetched either, as the user has none.
  expect(sendMoneyExchangeCode).not.toHaveBeenCalled()
  expect(getBindInfo).not.toHaveBeenCalled()
  // The user changes before the way back, as after a successful binding. The form then gets
  // `hasCard` true and fetches the card for the first time.
  user.next({ userId: 1, isBind: true } as User)
  router.back()
  await expect.element(cardLine).toBeVisible()
})

test('a card that could not be loaded doesn’t count as missing', async () => {
  // Only the first request fails. The retry gets the card from `beforeEach`.
  getBindInfo.mockResolvedValueOnce(new Failure({ message: 'offline' }))
  open(true)
  // The failure is shown as a button with its message, not as the button for binding a card.
  // Pressing it loads again.
  await page.getByRole('button', { name: 'offline' }).click()
  await expect.element(cardLine).toBeVisible()
})

// Each row has a name, the outcome of the payment and the stack expected afterwards. A paid
// exchange removes the form, with the binding page in its place if a photo is wanted. A refused
// one keeps it.
test.each<[string, PayOutcome<SubmitDepositResult>, string[]]>([
  ['done', { kind: 'paid', data: { needPhoto: false } }, ['/moneyexchangedetail']],
  ['done, without an answer', { kind: 'paid' }, ['/moneyexchangedetail']],
  [
    'done, but the card is wanted again',
    { kind: 'paid', data: { needPhoto: true } },
    ['/moneyexchangedetail', '/bindbankcard'],
  ],
  [
    'refused',
    { kind: 'refused', reply: new HttpResult({ result: false }) },
    ['/moneyexchangedetail', '/moneyexchange'],
  ],
])('%s', async (_name, outcome, then) => {
  pay.mockResolvedValue(outcome)
  open(true)
  await expect.element(cardLine).toBeVisible()
  // The card is there, but amount and code are still empty.
  await expect.element(submit).toBeDisabled()
  // The letter must be dropped, so "120" is expected below.
  await amount.fill('1a20')
  await code.fill('34')
  await submit.click()
  await vi.waitFor(() => expect(locations()).toEqual(then))
  // The mocked `pay` never calls `send`, so the test does it to see which amount and code would
  // reach the server.
  await pay.mock.lastCall![0].send()
  expect(submitMoneyExchange).toHaveBeenCalledExactlyOnceWith('120', '34')
  // In the other rows the form is gone, and its field with it.
  if (outcome.kind === 'refused') await expect.element(amount).toHaveValue('120')
})
