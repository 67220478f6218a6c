import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** Tells of coupons that are about to expire, until the user closes the notice for the day. */
export interface ICouponExpireService {
  /** Without a value before the first answer. */
  readonly expiredCount: ValueSubject<number>
  refresh(): Promise<void>
  closeNotification(): void
}
export const ICouponExpireService = serviceKey<ICouponExpireService>('core.ICouponExpireService')
