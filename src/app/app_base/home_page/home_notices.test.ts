/*
 * `HomeNotices` is tested here with fake timers, an in-memory storage and a stub coupon service
 * whose answer can be delayed. The tests start the notices, move the clock, and then read `shown`,
 * closing one notice after the other. They cover the order of the notices, the withdrawal of the
 * coupon notice and the day of rest after the warning was closed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { HomeNotices } from '#/app/app_base/home_page/home_notices.ts'
import type { ICouponExpireService } from '#/core/contract/coupon_expire_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const warning = '平台不提供购彩服务，购彩请到线下店'
const couponNotice = '您有3张优惠券即将到期，请尽快使用'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** A coupon service that finds `count` expiring coupons after `afterMs` milliseconds. */
function couponService(count: number, afterMs = 0) {
  const expiredCount = new ValueSubject<number>()
  const refresh = () =>
    new Promise<void>((resolve) => {
      setTimeout(() => {
        // The count is published before the promise resolves, so whoever awaits `refresh` already
        // finds it.
        expiredCount.next(count)
        resolve()
      }, afterMs)
    })
  // `satisfies` checks the stub against the contract but keeps the mock type, so that the tests
  // can read the calls of `closeNotification`.
  return { expiredCount, refresh, closeNotification: vi.fn() } satisfies ICouponExpireService
}

/** The texts that the user reads when they close one notice after the other. */
function readAll({ shown }: HomeNotices): string[] {
  const texts: string[] = []
  for (let notice = shown.value; notice; notice = shown.value) {
    texts.push(notice.text())
    notice.onClose()
    // The second call imitates a double tap. If it closed the next notice as well, coupons
    // followed by the warning would read as coupons alone.
    notice.onClose()
  }
  return texts
}

test.each([
  { name: 'coupons, then the warning', coupons: couponService(3), texts: [couponNotice, warning] },
  { name: 'no coupons', coupons: couponService(0), texts: [warning] },
  { name: 'coupons that come late', coupons: couponService(3, 5000), texts: [warning, couponNotice] },
  { name: 'no coupon service', coupons: undefined, texts: [warning] },
])('$name: one notice at a time', async ({ coupons, texts }) => {
  const notices = new HomeNotices(memoryStorage())
  // `start` is not awaited, because the coupon answer comes from a fake timer that runs only when
  // the next line moves the clock.
  void notices.start(coupons)
  // 6000 ms is past the slowest answer at 5000 ms. By then the warning is already showing, so the
  // late coupons queue behind it.
  await vi.advanceTimersByTimeAsync(6000)
  expect(readAll(notices)).toEqual(texts)
  // Every case has one warning, so the remaining texts are coupon notices: 2 - 1 = 1 call with
  // coupons, 1 - 1 = 0 without. The double close must not count twice.
  expect(coupons?.closeNotification.mock.calls.length ?? 0).toBe(texts.length - 1)
})

test('the notice about coupons disappears when its user logs out, and the next notice comes up', async () => {
  const coupons = couponService(3)
  const notices = new HomeNotices(memoryStorage())
  void notices.start(coupons)
  await vi.advanceTimersByTimeAsync(0)
  expect(notices.shown.value?.text()).toBe(couponNotice)
  coupons.expiredCount.next(0)
  await vi.advanceTimersByTimeAsync(0)
  expect(readAll(notices)).toEqual([warning])
  // The notice was withdrawn and not closed by the user, so the service is not told of a closing.
  expect(coupons.closeNotification).not.toHaveBeenCalled()
})

test('the warning stays away for a day after it was closed', async () => {
  const storage = memoryStorage()
  // Each call builds new notices on the same storage, as a restart of the app would.
  const isWarned = async () => {
    const notices = new HomeNotices(storage)
    await notices.start(undefined)
    return notices.shown.value !== undefined
  }
  const notices = new HomeNotices(storage)
  await notices.start(undefined)
  // The first warning was shown but not closed, and showing alone does not start the day.
  expect(await isWarned()).toBe(true)
  notices.shown.value!.onClose()
  vi.advanceTimersByTime(23 * 3600_000)
  expect(await isWarned()).toBe(false)
  // 23 hours plus this one make exactly 24, at which the warning is due again.
  vi.advanceTimersByTime(3600_000)
  expect(await isWarned()).toBe(true)
})
