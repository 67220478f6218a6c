import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { pull } from '#/ui/view_kit/refresh/test_pull.ts'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import { tap } from '#/ui/view_kit/test_tap.ts'
import { type CouponModel, CouponState, CouponType } from '#/wallet/coupon/coupon_model.ts'
import type { CouponPayModel } from '#/wallet/coupon_pay/coupon_pay_model.ts'
import { PayPopupWidget } from '#/wallet/coupon_pay/pay_popup_widget.tsx'
import { IWalletService } from '#/wallet/service/wallet_service.ts'

const couponFor = (ticketId: number, afterCouponCost: number): CouponModel => ({
  ticketId,
  afterCouponCost,
  title: `coupon ${ticketId}`,
  type: CouponType.deduction,
  typeName: '减',
  desc: '',
  state: CouponState.canUse,
  conditionDesc: '',
  recommend: false,
})
const five = [1, 2, 3, 4, 5].map((id) => couponFor(id, 12.5 - id))
const model: CouponPayModel = { balance: 5, price: 12.5, unlockDesc: '', coupons: five, isVipCheck: false }

const getCouponSelectList = vi.fn<() => Promise<Result<CouponPayModel>>>()
const show = vi.fn()
const user = new ValueSubject<CurrentUser | undefined>(undefined)
const text = () => document.body.textContent

let sheet: OpenLayer<CouponSelectResult>
function open(values: Partial<CouponPayModel> | Failure = {}) {
  getCouponSelectList.mockResolvedValue(
    values instanceof Failure ? values : new Success({ ...model, ...values }),
  )
  const use = { project: CouponProject.vip, fun: CouponFun.query, id: 1, yuanbao: 12.5 }
  sheet = showModalPopup<CouponSelectResult>(() => <PayPopupWidget {...use} />)
}

beforeEach(() => {
  show.mockClear()
  user.next({} as CurrentUser)
  mountAt('/topic', {
    services: servicesOf(
      [IWalletService, { getCouponSelectList }],
      [IAppearanceService, { getMonetaryUnit: () => '球币' }],
      [IToastService, { show }],
      [ICurrentUserService, { user }],
    ),
  })
})

test.each<[string, Partial<CouponPayModel>, shown: string]>([
  ['coupons', {}, '球币余额：5.0优惠券5张可用支付球币12.5确认支付'],
  ['none', { coupons: [] }, '球币余额：5.0优惠券暂无可用支付球币12.5确认支付'],
  ['what members have for free', { isVipCheck: true }, '球币余额：5.0优惠券5张可用会员免费解锁确认支付'],
  [
    'words of the server',
    { isVipCheck: true, vipTips: 'free', unlockDesc: 'for a day' },
    '5张可用freefor a day确认支付',
  ],
])('the sheet with %s', async (_, values, shown) => {
  open(values)
  await expect.poll(text).toContain(shown)
  await tap('确认支付')
  expect(await sheet).toEqual({ price: 12.5, realCost: 12.5 })
})

test.each([
  ['its words', new Failure({ message: 'sold out' }), 'sold out'],
  ['none', new Failure({ error: new RangeError('?') }), '网络错误，请重试'],
])('a failure with %s closes the sheet and says why', async (_, failure, toast) => {
  open(failure)
  expect(await sheet).toBeUndefined()
  expect(show.mock.calls).toEqual([[toast, expect.anything()]])
})

test('if the login has ended, the sheet closes, and only the app itself says why', async () => {
  user.next(undefined)
  open(new Failure({ message: '请先登录' }))
  expect(await sheet).toBeUndefined()
  expect(show).not.toHaveBeenCalled()
})

test('the chosen coupon lowers the price, and another choice may be dropped or taken back', async () => {
  const beside = () => (document.querySelector('[class*=beside]') as HTMLElement).click()
  const dialogHasGone = () => expect.element(page.getByText('返回')).not.toBeInTheDocument()
  open()
  await tap('5张可用')
  await tap('coupon 2')
  await expect.poll(text).toContain('已选1张，共优惠2球币')
  await tap('确认')
  await dialogHasGone()
  expect(text()).toContain('coupon 2支付球币已优惠2球币10.5')

  for (const leave of [() => tap('返回'), beside]) {
    await tap('coupon 2')
    await tap('coupon 3')
    await leave()
    await dialogHasGone()
    expect(text()).toContain('coupon 2支付球币已优惠2球币10.5')
  }
  await tap('coupon 2')
  await pull(await page.getByText(/^可使用优惠券/).findElement(), 500)
  await dialogHasGone()
  expect(text()).toContain('5张可用支付球币12.5')

  await tap('5张可用')
  await tap('coupon 1')
  await tap('确认')
  await tap('确认支付')
  expect(await sheet).toEqual({ ticketId: 1, ticketYuanbao: 11.5, price: 12.5, realCost: 11.5 })
})

test.each<
  [string, coupon: string | undefined, changed: Partial<CouponPayModel>, shown: string, realCost: number]
>([
  ['a price that is raised', undefined, { price: 25 }, '支付球币25确认支付', 25],
  ['a coupon that is used up', 'coupon 2', { coupons: five.slice(2) }, '3张可用支付球币12.5确认支付', 12.5],
  ['a membership that ends', undefined, { isVipCheck: false }, '支付球币12.5确认支付', 12.5],
])('%s while the sheet is open has to be confirmed anew', async (_, coupon, changed, shown, realCost) => {
  const before = { isVipCheck: 'isVipCheck' in changed }
  open(before)
  if (coupon) {
    await tap('5张可用')
    await tap(coupon)
    await tap('确认')
  }
  await expect.element(page.getByText('确认支付')).toBeVisible()
  getCouponSelectList.mockResolvedValueOnce(new Failure({ message: 'offline' }))
  await tap('确认支付')
  await expect.poll(() => show.mock.lastCall?.[0]).toBe('offline')
  getCouponSelectList.mockResolvedValue(new Success({ ...model, ...before, ...changed }))
  await tap('确认支付')
  await expect.poll(() => show.mock.lastCall?.[0]).toBe('价格已变动，请重新确认')
  await expect.poll(text).toContain(shown)
  await tap('确认支付')
  expect(await sheet).toEqual({ price: realCost, realCost })
})

test('a user who goes back instead of waiting for the price is not told later that it failed', async () => {
  open()
  await expect.element(page.getByText('确认支付')).toBeVisible()
  let fail = () => {}
  getCouponSelectList.mockReturnValueOnce(
    new Promise((resolve) => (fail = () => resolve(new Failure({ message: 'offline' })))),
  )
  await tap('确认支付')
  await expect.element(page.getByRole('status')).toBeVisible()
  router.back()
  await expect.element(page.getByRole('status')).not.toBeInTheDocument()
  fail()
  await tap('确认支付')
  expect(await sheet).toEqual({ price: 12.5, realCost: 12.5 })
  expect(show).not.toHaveBeenCalled()
})

test('a long agreement leaves the price and the button in sight', async () => {
  open({ agreement: '<p>Nothing is refunded.</p>'.repeat(200) })
  await expect.element(page.getByText('确认支付')).toBeInViewport({ ratio: 1 })
  await expect.element(page.getByText('支付球币')).toBeInViewport({ ratio: 1 })
})

test('only four coupons are shown until the user asks for all', async () => {
  const rows = () => page.getByRole('listitem').elements().length
  open({ coupons: five.slice(1) })
  await tap('4张可用')
  await expect.poll(rows).toBe(4)
  expect(text()).not.toContain('显示更多优惠券')
  sheet.close()
  router.back()

  open()
  await tap('5张可用')
  await expect.poll(text).toContain('显示更多优惠券')
  expect(rows()).toBe(4)
  await tap('显示更多优惠券')
  await tap('coupon 5')
  await expect.poll(text).toContain('共优惠5球币')
  expect(rows()).toBe(5)
  await tap('coupon 5')
  await expect.poll(text).not.toContain('共优惠')
})
