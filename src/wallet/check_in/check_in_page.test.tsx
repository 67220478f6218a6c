/*
 * Opens the check-in page in a browser with stubbed wallet, login and toast services and taps its
 * button. The first calendar has no check-ins, and another answer is put in place before the tap,
 * so the load that follows the check-in can differ from the first. The rows check what the user is
 * told, whether today gets marked and how often the services are called. A last test covers a
 * calendar from another year.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { CheckInPage } from '#/wallet/check_in/check_in_page.tsx'
import { IWalletService } from '#/wallet/service/wallet_service.ts'

const Place = declarePage()('Place')
PageRouter.register(route(Place, () => <CheckInPage />))

const show = vi.fn()
const refreshUser = vi.fn<IUserLoginManager['refreshUser']>(async () => new Success(new User()))
const getCheckInCalendar = vi.fn<IWalletService['getCheckInCalendar']>()
const checkIn = vi.fn<IWalletService['checkIn']>()

const now = new Date()
/**
 * The model counts months from 1, Date from 0. The widget shows its button only if year and month
 * match the phone's date, so the answer is built from the current date.
 */
const month = { year: now.getFullYear(), month: now.getMonth() + 1, keepCheckInDays: 2, prizes: [] }
const monthWith = (dates: readonly number[]) => new Success({ ...month, dates: [...dates] })
const without = monthWith([])
/**
 * Today's number in dates is what the bloc looks for when it decides whether a check-in without an
 * answer took place.
 */
const withToday = monthWith([now.getDate()])

const button = () => page.getByRole('button', { name: '签到' })
function open() {
  mountAt('/place', {
    services: servicesOf(
      [IToastService, { show }],
      [
        IUserLoginManager,
        {
          refreshUser,
          user: new ValueSubject(new User()),
          untilLoginChanges: new AbortController().signal,
        },
      ],
      [IWalletService, { getCheckInCalendar, checkIn }],
    ),
  })
}

beforeEach(() => {
  vi.clearAllMocks()
  // Clearing the mocks forgets their calls but not their answers. Without this reset the withToday
  // of one row would leave the button disabled in the next.
  getCheckInCalendar.mockReset().mockResolvedValue(without)
})

const refused = new Failure({ message: '今天已签到' })
/**
 * Unlike a refusal this has an error, and the calendar decides what it means. Its message reaches
 * the user only if today is missing there.
 */
const lost = new Failure({ message: 'offline', error: new TypeError() })

// In the last row the calendar shows today and the refusal is still reported, because the bloc
// consults the calendar only when the answer was no refusal.
test.each<[string, Awaited<ReturnType<IWalletService['checkIn']>>, typeof without, string | undefined]>([
  ['that brought something', new Success({ note: '再签4天' }), withToday, undefined],
  ['whose answer was lost', lost, withToday, undefined],
  ['that never arrived', lost, without, 'offline'],
  ['on a day that another phone has checked in', refused, withToday, '今天已签到'],
])('a check-in %s', async (_name, answer, then, message) => {
  open()
  // The button can be tapped only after the first calendar has arrived. Waiting for that keeps the
  // next answer for the load after the check-in.
  await expect.element(button()).toBeEnabled()
  getCheckInCalendar.mockResolvedValue(then)
  checkIn.mockResolvedValue(answer)
  // An impatient user taps many times.
  for (let tap = 0; tap < 10; tap++) (button().element() as HTMLElement).click()
  if (message) await vi.waitFor(() => expect(show).toHaveBeenCalledWith(message, expect.anything()))
  else await expect.element(page.getByRole('dialog', { name: '签到成功' })).toBeVisible()
  // The bloc loads the calendar again after a failed check-in too, so the mark depends on the
  // second calendar and not on the outcome.
  expect(document.querySelector('[aria-current]')!.hasAttribute('data-checked')).toBe(then === withToday)
  expect(checkIn).toHaveBeenCalledOnce()
  // A message means that the check-in did not count as done, and then there is no reason to load
  // the user again.
  expect(refreshUser).toHaveBeenCalledTimes(message ? 0 : 1)
})

test('a user whose phone is in another month than the servers is told to correct its date', async () => {
  // The month number is right and only the year differs, so this fails if the widget compares
  // months alone.
  getCheckInCalendar.mockResolvedValue(new Success({ ...month, year: month.year - 1, dates: [] }))
  open()
  await expect.element(page.getByText('当前设备日期不正确')).toBeVisible()
  expect(button().elements()).toHaveLength(0)
})
