/*
 * Publishes how many coupons have expired, unless the notice was closed today. Each user id that
 * arrives resets the count to 0 and starts a refresh, and a running number decides which answer
 * may be published.
 */
import type { Observable } from 'rxjs'
import type { ICouponExpireService } from '#/core/contract/coupon_expire_service.ts'
import { StoredDay } from '#/core/storage/stored_day.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

export class CouponExpireService implements ICouponExpireService {
  readonly expiredCount = new ValueSubject<number>()
  private readonly closedDay: StoredDay
  private readonly fetchCount: () => Promise<Result<number>>
  private refreshes = 0

  constructor(
    storage: IStorage,
    fetchCount: () => Promise<Result<number>>,
    laterUserIds: Observable<number | undefined>,
  ) {
    this.closedDay = new StoredDay(storage, 'Ball.expireCouponNotification')
    this.fetchCount = fetchCount
    laterUserIds.subscribe(() => {
      // The reset comes before the request, so the previous user's count is gone while the new one
      // loads, and stays gone if that fails.
      this.expiredCount.next(0)
      void this.refresh()
    })
  }

  async refresh(): Promise<void> {
    // Counted before the early return, so even a refresh that asks nothing makes older requests
    // outdated.
    const refresh = ++this.refreshes
    if (this.closedDay.isToday) return
    const result = await this.fetchCount()
    // An earlier request may have been about another user. Only the latest one counts.
    if (result instanceof Success && refresh === this.refreshes) this.expiredCount.next(result.data)
  }

  closeNotification(): void {
    this.closedDay.setToday()
  }
}
