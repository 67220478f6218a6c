import { startOfDay } from 'date-fns'
import type { ICouponExpireService } from '#/core/contract/coupon_expire_service.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { DateTimeExt } from '#/framework/vq/value_ext.ts'

/** The midnight before the user closed the notice, in microseconds since 1970. */
const closedDayKey = 'Ball.expireCouponNotification'
const microsecondsPerMs = 1000

export class CouponExpireService implements ICouponExpireService {
  readonly expiredCount = new ValueSubject<number>()
  private readonly storage: IStorage
  private readonly fetchCount: () => Promise<Result<number>>

  constructor(storage: IStorage, fetchCount: () => Promise<Result<number>>) {
    this.storage = storage
    this.fetchCount = fetchCount
  }

  async refresh(): Promise<void> {
    const closedDay = new Date(this.storage.getInt(closedDayKey, 0) / microsecondsPerMs)
    if (DateTimeExt.isToday(closedDay, new Date())) return
    const result = await this.fetchCount()
    if (result instanceof Success) this.expiredCount.next(result.data)
  }

  closeNotification(): void {
    this.storage.putInt(closedDayKey, startOfDay(new Date()).getTime() * microsecondsPerMs)
  }
}
