import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IPaymentService, type Payment, type PayOutcome } from '#/core/contract/payment_service.ts'
import { IPriceService } from '#/core/contract/price_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { RefreshEventBus, RefreshEventBusContext } from '#/core/service/refresh_event_bus.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { useResetRecord } from '#/guess/pay/use_reset_record.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { Login } from '#/pages/member.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

const navigate = vi.spyOn(router, 'navigate')
const pay = vi.fn<(payment: Payment) => Promise<PayOutcome>>()
const refreshed = vi.fn()
const user = new ValueSubject<User | undefined>(undefined)
let onServer: Result<User>
let cost: Result<number>
/** What the user answers to the next questions. */
let answers: ConfirmDialogResult[]
const ask = vi
  .spyOn(ConfirmDialog, 'simple')
  .mockImplementation((() => Promise.resolve(answers.shift())) as never)
const show = vi.fn((_message: string) => () => {})

const withTickets = (resetTicket: number) => Object.assign(User.fromJson(userJson), { resetTicket })

const ResetButton = () => (
  <button type="button" onClick={useResetRecord()}>
    reset
  </button>
)

beforeEach(() => {
  user.next(withTickets(0))
  onServer = new Success(withTickets(0))
  cost = new Success(18)
  show.mockClear()
  navigate.mockReset().mockResolvedValue(undefined)
  pay.mockReset().mockResolvedValue({ kind: 'paid' })
  refreshed.mockReset()
  ask.mockClear()
  answers = []
  const bus = new RefreshEventBus()
  bus.stream.subscribe(refreshed)
  mount(
    <RefreshEventBusContext value={bus}>
      <ResetButton />
    </RefreshEventBusContext>,
    {
      services: servicesOf(
        [IUserLoginManager, { user, refreshUser: async () => onServer }],
        [IPaymentService, { pay: pay as IPaymentService['pay'] }],
        [IPriceService, {}],
        [IAppearanceService, { getMonetaryUnit: () => '球币' }],
        [IToastService, { show }],
        [IGuessRemoteService, { getResetGuessRecordCost: async () => cost, dispose: () => {} }],
      ),
    },
  )
})

const tap = () => userEvent.click(page.getByRole('button', { name: 'reset' }))

test('without a ticket a reset costs coins, and the page shows the new record', async () => {
  answers = [ConfirmDialogResult.cancel, ConfirmDialogResult.confirm]
  await tap()
  await expect.poll(() => ask.mock.lastCall?.[0]).toBe('重置成绩需支付18球币，是否确认？')
  expect(pay).not.toHaveBeenCalled()
  await tap()
  await expect.poll(() => refreshed.mock.calls).toHaveLength(1)
  const coupon = { project: CouponProject.guess, fun: CouponFun.reset, id: -1, yuanbao: 18 }
  expect(pay).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ coupon }))
})

test('a ticket that the phone doesn’t know of yet pays for the reset', async () => {
  onServer = new Success(withTickets(2))
  await tap()
  await expect.poll(() => pay.mock.calls).toHaveLength(1)
  const { coupon, confirm } = pay.mock.calls[0]![0]
  expect(coupon).toBeUndefined()
  // Meanwhile the ticket was used on another phone.
  expect(await confirm!(withTickets(0))).toBe(false)
})

test('a reset that costs something else by now is offered anew', async () => {
  answers = [ConfirmDialogResult.confirm, ConfirmDialogResult.cancel]
  pay.mockImplementation(async () => {
    cost = new Success(36)
    return { kind: 'changed' }
  })
  await tap()
  await expect.poll(() => ask.mock.lastCall?.[0]).toBe('重置成绩需支付36球币，是否确认？')
  expect([pay.mock.calls.length, refreshed.mock.calls.length]).toEqual([1, 0])
})

test.each([
  ['the cost', () => (cost = new Failure({ message: 'offline' }))],
  ['the user', () => (onServer = new Failure({ message: 'offline' }))],
])('nothing is paid when %s can’t be loaded', async (_, fail) => {
  fail()
  await tap()
  await expect.poll(() => show.mock.lastCall?.[0]).toBe('offline')
  expect(pay).not.toHaveBeenCalled()
})

test('if the login ends while the price is being loaded, the user is asked nothing', async () => {
  const button = await page.getByRole('button', { name: 'reset' }).findElement()
  ;(button as HTMLElement).click()
  user.next(undefined)
  await new Promise((resolve) => setTimeout(resolve))
  expect(ask).not.toHaveBeenCalled()
})

test('a guest is sent to the login', async () => {
  user.next(undefined)
  await tap()
  expect(navigate).toHaveBeenCalledExactlyOnceWith(expect.any(Login))
  expect(pay).not.toHaveBeenCalled()
})
