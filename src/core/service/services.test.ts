/*
 * Tests several small services that need only storage, a clock or a stream of user ids. The fake
 * clock starts at a fixed moment and moves only when a test moves it, so times and days can be
 * compared exactly. Where a restart matters, a second service is built on the same Map.
 */
import { NEVER, Subject } from 'rxjs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ClickCounter } from '#/core/service/click_counter.ts'
import { CouponExpireService } from '#/core/service/coupon_expire_service.ts'
import { RecordIdsService } from '#/core/service/record_ids_service.ts'
import { SportsService } from '#/core/service/sports_service.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Success } from '#/framework/vq/result.ts'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2024-01-01T00:00:00Z') })
})
afterEach(() => {
  vi.useRealTimers()
})

test('The time is that of the phone until a reply tells the server’s', () => {
  const time = new TimeService()
  expect(time.now()).toEqual(new Date())
  time.setServerTime(new Date('2024-01-01T00:01:30Z'))
  vi.advanceTimersByTime(1000)
  // The server was 90 seconds ahead when its time was set. One second later that lead still holds,
  // which gives 00:01:31.
  expect(time.now()).toEqual(new Date('2024-01-01T00:01:31Z'))
})

test('The chosen sport comes back after a restart; a damaged value becomes football', () => {
  const phone = new Map<string, string>()
  const sports = new SportsService(memoryStorage(phone))
  expect(sports.currentSportsType.value).toBe(SportsType.football)
  sports.setCurrentSportsType(SportsType.basketball)
  expect(new SportsService(memoryStorage(phone)).currentSportsType.value).toBe(SportsType.basketball)
  const damaged = memoryStorage()
  // No sport has the number 7, so it stands for a damaged entry.
  damaged.putInt('Ball.scoreMainPageSelectSportType', 7)
  expect(new SportsService(damaged).currentSportsType.value).toBe(SportsType.football)
})

// The calendar day counts, not the hours passed: one minute across midnight brings the notice
// back, while almost a whole day within the same date doesn't. The times have no zone, so they are
// read as local time.
test.each([
  { closed: '2024-03-01T23:59:00', opened: '2024-03-02T00:00:00', isShown: true },
  { closed: '2024-03-01T00:01:00', opened: '2024-03-01T23:59:00', isShown: false },
  { closed: undefined, opened: '2024-03-01T12:00:00', isShown: true },
])('The coupon notice closed at $closed comes at $opened: $isShown', async ({ closed, opened, isShown }) => {
  const coupons = new CouponExpireService(memoryStorage(), async () => new Success(2), NEVER)
  if (closed) {
    vi.setSystemTime(new Date(closed))
    coupons.closeNotification()
  }
  vi.setSystemTime(new Date(opened))
  await coupons.refresh()
  // On the day of closing, refresh returns before it fetches, so the count never gets a value.
  expect(coupons.expiredCount.value).toBe(isShown ? 2 : undefined)
})

test('The coupons of one user are never shown to the next, however late their answer comes', async () => {
  const userIds = new Subject<number | undefined>()
  const answers: ((count: number) => void)[] = []
  const fetchCount = () =>
    new Promise<Success<number>>((resolve) => answers.push((count) => resolve(new Success(count))))
  const coupons = new CouponExpireService(memoryStorage(), fetchCount, userIds)
  // refresh calls fetchCount before its first await, so answers[0] exists at once. The user id
  // below starts the second request, answers[1].
  void coupons.refresh()
  userIds.next(undefined)
  answers[1]!(0)
  // The older answer comes last. It carries number 1 while the latest request is number 2, so its
  // count of 2 is ignored.
  answers[0]!(2)
  await vi.advanceTimersByTimeAsync(0)
  expect(coupons.expiredCount.value).toBe(0)

  userIds.next(1003)
  answers[2]!(1)
  await vi.advanceTimersByTimeAsync(0)
  expect(coupons.expiredCount.value).toBe(1)
})

test('Recorded ids: the latest first, each once, no more than fit, still there after a restart', async () => {
  const phone = new Map<string, string>()
  const records = new RecordIdsService(memoryStorage(phone), 'viewed', 3)
  const added: number[] = []
  records.addedIdController.subscribe((id) => added.push(id))
  // With room for 3 the list grows to [3, 2, 1]; the second 1 changes nothing, and 4 pushes the
  // first 1 out.
  for (const id of [1, 2, 3, 1, 4]) records.add(id)
  expect(records.idsController.value).toEqual([4, 3, 2])
  expect(new RecordIdsService(memoryStorage(phone), 'viewed', 3).idsController.value).toEqual([4, 3, 2])
  // Gives deliveries that wait as microtasks a chance to run before the ids are compared.
  await Promise.resolve()
  expect(added).toEqual([1, 2, 3, 4])
})

test('Taps are counted until a second passes without one', () => {
  const counter = new ClickCounter()
  const counts = [1, 2, 3].map(() => {
    vi.advanceTimersByTime(300)
    counter.onClick()
    return counter.countController.value
  })
  expect(counts).toEqual([1, 2, 3])
  // Each tap restarts the second. 999 ms after the last tap the count still stands, although the
  // first tap is 1599 ms old.
  vi.advanceTimersByTime(999)
  expect(counter.countController.value).toBe(3)
  vi.advanceTimersByTime(1)
  expect(counter.countController.value).toBe(0)
})
