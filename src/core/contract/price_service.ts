import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import type { CouponUse } from '#/core/contract/payment_service.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'

/** Tells what something costs at this moment. */
export interface IPriceService {
  /** The coins that the user has to pay with the chosen coupon, or without one. */
  getCost(use: CouponUse, choice?: CouponSelectResult): Promise<Result<number>>
}
export const IPriceService = serviceKey<IPriceService>('core.IPriceService')
