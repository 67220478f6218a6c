/*
 * Runs the sale of the membership and of time without adverts in a browser, from the offer to the
 * payment request. The real service, router and sheets work together, while the wallet, payment,
 * login and toast services are fakes whose calls are checked. The payment fake always reports that
 * it stopped, so no test completes a purchase. The last test leaves the service out and checks how
 * the chosen package follows a changing list.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import type { Payment } from '#/core/contract/payment_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { Login } from '#/pages/member.ts'
import { tap } from '#/ui/view_kit/test_tap.ts'
import { MembershipService } from '#/wallet/membership/membership_service.ts'
import {
  type AdBlockModel,
  toAdBlock,
  toVipBlock,
  type VipBlockModel,
} from '#/wallet/membership/package_models.ts'
import { PurchaseVipGrid, useChosenPackage } from '#/wallet/membership/purchase_vip_grid.tsx'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'

/**
 * Has a reduced price, 24 instead of 30, and is the default choice.
 */
const month = { Id: 1, Name: '月卡', OYuanbao: 30, Yuanbao: 24, Default: 1 }
/**
 * Without `Yuanbao` the full price of 1200 is what has to be paid.
 */
const year = { Id: 2, Name: '年卡', OYuanbao: 1200 }
const vipBlocks = [month, year].map(toVipBlock)
const adBlocks = [toAdBlock({ Id: 7, Name: '30天', OYuanbao: 20, Yuanbao: 18.5 })]

const getVipBlockList = vi.fn<() => Promise<Result<VipBlockModel[]>>>()
const getAdBlockList = vi.fn<() => Promise<Result<AdBlockModel[]>>>()
const pay = vi.fn<(payment: Payment<unknown>) => Promise<{ kind: 'stopped' }>>()
const show = vi.fn()
const services = servicesOf([IAppearanceService, { getMonetaryUnit: () => '球币' }])

let user: ValueSubject<User | undefined>
let membership: MembershipService

// Registered once for the whole module, because a sale without a user opens this page.
PageRouter.register(route(Login, () => 'log in'))

beforeEach(() => {
  // Clears the recorded calls but not the answers set by a test, so the usual answers are set
  // again below. Otherwise the 'offline' failure would last into later tests.
  vi.clearAllMocks()
  getVipBlockList.mockResolvedValue(new Success(vipBlocks))
  getAdBlockList.mockResolvedValue(new Success(adBlocks))
  pay.mockResolvedValue({ kind: 'stopped' })
  const current = User.fromJson(userJson)
  // A subject, so that a test can log the user out and in again while a sale is waiting.
  user = new ValueSubject<User | undefined>(current)
  membership = new MembershipService({
    walletService: { getVipBlockList, getAdBlockList } as Partial<IWalletService> as IWalletService,
    paymentService: { pay } as never,
    loginManager: {
      user,
      refreshUser: async () => new Success(current),
    } as Partial<IUserLoginManager> as IUserLoginManager,
    toastService: { show },
  })
  // The router is shared by the tests, so each starts again from the same path.
  router.setNewRoutePath(new RoutePageStack('/topic'))
})
const mountRouter = () =>
  mount(<RouterHost isLoggedIn loginPage={() => null} homeLocation="/topic" failure={() => null} />, {
    services,
  })

test('many taps open one sheet, and the chosen package is paid for', async () => {
  mountRouter()
  // All ten calls are made before any of them can finish. They must share one sheet, and all of
  // them must settle once it closes.
  const sales = Array.from({ length: 10 }, () => membership.buyVip())
  // The monthly card is the default, so choosing the other one proves that the tapped package
  // reaches the payment.
  await tap('年卡')
  await expect.element(page.getByRole('radio', { name: '年卡' })).toBeChecked()
  await tap('获取')
  await Promise.all(sales)
  expect(getVipBlockList).toHaveBeenCalledOnce()
  // The outer list holds the calls and the inner one the arguments, so this also proves that there
  // was a single payment.
  expect(pay.mock.calls).toMatchObject([[{ what: 'vip', coupon: { id: 2, yuanbao: 1200 } }]])
})

test('time without adverts needs a confirmation before the payment, and shows when it ends', async () => {
  mountRouter()
  const sale = membership.buyAdFree()
  const offer = page.getByRole('button', { name: '立即开通' })
  await expect.element(offer).toBeVisible()
  // Clicks the element directly and without waiting, because the question opened by the first
  // click may cover the button for a real pointer.
  for (let tap = 0; tap < 10; tap++) (offer.element() as HTMLElement).click()
  await expect.element(page.getByText('支付18.5球币，30天')).toBeVisible()
  await tap('确认')
  await sale
  // One confirmation must be enough. A second question opened by the other clicks would still be
  // visible.
  await expect.element(page.getByText('支付18.5球币，30天')).not.toBeInTheDocument()
  const [payment] = pay.mock.calls[0]!
  // Months count from 0, so this is 30 January 2027 at local midnight, in seconds as the user's
  // data has it.
  const end = new Date(2027, 0, 30).getTime() / 1000
  const until = (closeAdTime?: number) => Object.assign(User.fromJson(userJson), { closeAdTime })
  // Compares the user before and after: a new end time means that the payment has taken effect.
  expect(payment.isDone!(until(), until(end))).toBe(true)
  // An end that has not moved doesn't count as paid, even though the user already has time without
  // adverts.
  expect(payment.isDone!(until(end), until(end))).toBe(false)
  expect(payment.successMessage!(until(end))).toBe('2027.01.30 到期')
})

// The first sale loads its packages and is left by going back, which must not pay. The second
// fails to load: it shows the server's message once and opens no sheet with the packages from
// before.
test('packages that fail to load are not replaced by earlier ones', async () => {
  mountRouter()
  // Not awaited, since the sale stays pending while its sheet is open.
  void membership.buyVip()
  await expect.element(page.getByText('月卡')).toBeVisible()
  router.back()
  getVipBlockList.mockResolvedValue(new Failure({ message: 'offline' }))
  await membership.buyVip()
  expect(show.mock.calls).toEqual([['offline', expect.anything()]])
  expect(pay).not.toHaveBeenCalled()
})

// The membership goes first because it must open nothing after the login, which leaves the screen
// free for the second round.
test('after the login the offer of an app without adverts opens, but not that of the membership', async () => {
  mountRouter()
  for (const [sell, load] of [
    [() => membership.buyVip(), getVipBlockList],
    [() => membership.buyAdFree(), getAdBlockList],
  ] as const) {
    user.next(undefined)
    void sell()
    await expect.element(page.getByText('log in')).toBeVisible()
    // The user must be set before the login page closes, so that the sale finds somebody logged in
    // when it goes on.
    user.next(User.fromJson(userJson))
    router.back()
    await expect.element(page.getByText('log in')).not.toBeInTheDocument()
    // Whether the packages were loaded stands for whether the offer opened: no load for the
    // membership, one for the time without adverts.
    expect(load).toHaveBeenCalledTimes(load === getAdBlockList ? 1 : 0)
  }
})

/**
 * Writes the choice out as id and full price, such as '1: 30', so the tests can read it. An
 * `output` element has the role `status`, by which it is found.
 */
function Grid({ blocks }: { blocks: readonly VipBlockModel[] }) {
  const [chosen, choose] = useChosenPackage(blocks)
  return (
    <>
      <PurchaseVipGrid blocks={blocks} chosen={chosen} onChoose={choose} />
      <output>{chosen ? `${chosen.id}: ${chosen.oYuanbao}` : 'none'}</output>
    </>
  )
}

test('a newer list keeps the choice, at its new price; without it the default is chosen, or none', async () => {
  const view = mount(<Grid blocks={vipBlocks} />, { services })
  const chosen = page.getByRole('status')
  await expect.element(chosen).toHaveTextContent('1: 30')
  await tap('年卡')
  await expect.element(chosen).toHaveTextContent('2: 1200')
  // These are new objects, so the choice has to be found again by its id. Package 2 stays chosen
  // and shows 1300 instead of 1200.
  view.show(<Grid blocks={[month, { ...year, OYuanbao: 1300 }].map(toVipBlock)} />)
  await expect.element(chosen).toHaveTextContent('2: 1300')
  // The chosen package is gone, so the default one takes its place.
  view.show(<Grid blocks={[toVipBlock(month)]} />)
  await expect.element(chosen).toHaveTextContent('1: 30')
  // The same package no longer is the default. As the user never tapped it, nothing remains
  // chosen.
  view.show(<Grid blocks={[toVipBlock({ ...month, Default: 0 })]} />)
  await expect.element(chosen).toHaveTextContent('none')
})
