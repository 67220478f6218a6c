/*
 * Publishes the number of expired coupons, which a function from the constructor fetches. Closing
 * the notification marks the day in the store, and refreshing does nothing while that mark is
 * today's.
 */
import type { ICouponExpireService } from '#/core/contract/coupon_expire_service.ts'
import { StoredDay } from '#/core/shared_service/stored_day.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

export class CouponExpireService implements ICouponExpireService {
  readonly expiredCount = new ValueSubject<number>()
  private readonly closedDay: StoredDay
  private readonly fetchCount: () => Promise<Result<number>>

  constructor(storage: IStorage, fetchCount: () => Promise<Result<number>>) {
    this.closedDay = new StoredDay(storage, 'Ball.expireCouponNotification')
    this.fetchCount = fetchCount
  }

  async refresh(): Promise<void> {
    // Comes before the fetch, so that a closed notification causes no request for the count.
    if (this.closedDay.isToday) return
    const result = await this.fetchCount()
    // A failed fetch leaves the last count in place.
    if (result instanceof Success) this.expiredCount.next(result.data)
  }

  closeNotification(): void {
    this.closedDay.setToday()
  }
}
