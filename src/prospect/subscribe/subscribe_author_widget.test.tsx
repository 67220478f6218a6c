/*
 * Mounts the subscription sheet in a real browser page with fake services, then acts as the user
 * and as the payment service. `pay` is a mock that never calls the callbacks it is given, so the
 * tests take them from its recorded calls and run them by hand. `ConfirmDialog.simple` and
 * `router.navigate` are spied on, which shows what the user is asked and which page opens. Each
 * test starts from a fresh mount with two packages.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IPaymentService, type Payment, type PayOutcome } from '#/core/contract/payment_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpResult, HttpResultType } from '#/core/http/http_result.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { type Result, Success } from '#/framework/vq/result.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { BindPhone } from '#/pages/member.ts'
import { Recharge } from '#/pages/wallet.ts'
import type { SubscribeAuthorModel, SubscribeModel } from '#/prospect/model/subscribe_author_model.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { SubscribeAuthorWidget } from '#/prospect/subscribe/subscribe_author_widget.tsx'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

const week = { id: 3, days: 7, yuanbao: 38, popTips: '确认支付38球币？' }
/**
 * The empty `popTips` makes the sheet build its own question from the days and the price, unlike
 * the package above.
 */
const month = { id: 4, days: 30, yuanbao: 128, popTips: '' }
const offerOf = (...subscribeModels: SubscribeModel[]): SubscribeAuthorModel => ({
  author: { id: 12, name: '老王', isPush: false, isFocus: false },
  zhanJi: '近10中8',
  authorSay: '稳',
  subscribeModels,
  footerDesc: '订阅即同意#规则-/help/vip-rules.html#和C#的事',
})

const fetchSubscribeAuthor = vi.fn<() => Promise<Result<SubscribeAuthorModel>>>()
const subscribeAuthor = vi.fn()
const pay = vi.fn<(payment: Payment) => Promise<PayOutcome>>()
const navigate = vi.spyOn(router, 'navigate')
const ask = vi.spyOn(ConfirmDialog, 'simple')

// The reset has to come first, since it also wipes the answers set below. It clears the recorded
// calls too, so `lastCall` in a test never comes from the test before.
beforeEach(() => {
  vi.resetAllMocks()
  navigate.mockResolvedValue(undefined)
  pay.mockResolvedValue({ kind: 'paid' })
  fetchSubscribeAuthor.mockResolvedValue(new Success(offerOf(week, month)))
  const services = servicesOf(
    [IProspectRemoteService, { fetchSubscribeAuthor, subscribeAuthor, dispose: vi.fn() }],
    [IPaymentService, { pay: pay as never }],
    [IAppearanceService, { getMonetaryUnit: () => '球币' }],
    [IToastService, { show: vi.fn() }],
  )
  mount(<SubscribeAuthorWidget authorId={12} />, { services })
})

/**
 * Answers one dialog only. Without an argument the dialog ends with undefined, as if closed
 * without a choice.
 */
const answer = (result?: ConfirmDialogResult) => ask.mockResolvedValueOnce(result as never)
const submit = page.getByRole('button', { name: '确认支付' })

test('the chosen package is paid for at its new price, after a question that names the package', async () => {
  await page.getByRole('button', { name: '30天' }).click()
  // Set after the choice but before the payment, so the reload that follows the payment brings 99
  // instead of 128. The package with id 4 must still be pressed then.
  fetchSubscribeAuthor.mockResolvedValue(new Success(offerOf(week, { ...month, yuanbao: 99 })))
  await submit.click()
  await expect.element(page.getByRole('button', { name: '99球币', pressed: true })).toBeVisible()
  await submit.click()

  // Two taps on the button gave two payments, the first at 128 and the second at 99. Their `what`
  // must be equal although the price differs.
  const [first, second] = pay.mock.calls.map(([payment]) => payment)
  expect(second!.what).toBe(first!.what)
  await second!.send()
  expect(subscribeAuthor).toHaveBeenCalledWith(12, 4, 99)
  answer()
  expect(await second!.confirm!({} as never)).toBe(false)
  answer(ConfirmDialogResult.confirm)
  expect(await second!.confirm!({} as never)).toBe(true)
  expect(ask).toHaveBeenLastCalledWith('30天 99球币', { isSpending: true })
})

test.each([
  ['too few coins', HttpResultType.recharge, undefined, '您的球币不足，是否充值？', Recharge],
  ['no phone', HttpResultType.bindPhone, undefined, '操作失败，请稍后重试', BindPhone],
  ['another reason', undefined, '已经订阅', '已经订阅', undefined],
])('a refusal for %s is explained, and the page that helps is offered', async (_, type, msg, text, goal) => {
  // No package was tapped, so this pays for the first one.
  await submit.click()
  answer(ConfirmDialogResult.confirm)
  // In the last case `type` is undefined: the message is shown, but no page opens, so `navigate`
  // has no last call and the goal is undefined.
  pay.mock.lastCall![0].onRefused!(new HttpResult({ result: true, type, msg }))
  await vi.waitFor(() => expect(ask.mock.lastCall?.[0]).toBe(text))
  await vi.waitFor(() => expect(navigate.mock.lastCall?.[0].constructor).toBe(goal))
})

test('a link in the rules opens the whole address, and other "#" signs are text', async () => {
  await expect.element(page.getByText('订阅即同意规则和C#的事')).toBeVisible()
  await page.getByRole('button', { name: '规则' }).click()
  // The address has a "-" of its own, so cutting at the last one would leave only "rules.html".
  // The pattern also wants something other than a slash before "/help", which proves that a host
  // was put in front without doubling the slash.
  expect(navigate.mock.lastCall![0]).toMatchObject({
    url: expect.stringMatching(/[^/]\/help\/vip-rules\.html$/),
  })
})
