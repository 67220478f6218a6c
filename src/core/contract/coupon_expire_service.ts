import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** Counts the coupons that expire soon. After the user has closed the notice, nothing is counted until the next day. */
export interface ICouponExpireService {
  /** Has no value until the servers have answered. */
  readonly expiredCount: ValueSubject<number>
  refresh(): Promise<void>
  closeNotification(): void
}
export const ICouponExpireService = serviceKey<ICouponExpireService>('core.ICouponExpireService')
