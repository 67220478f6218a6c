import { timestampDate } from '@bufbuild/protobuf/wkt'
import { endOfToday } from 'date-fns'
import { roundAmount } from '#/core/text/number_text.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { CouponItem } from '#/wallet/protos/coupons_pb.ts'

export enum CouponType {
  free = 1,
  discount = 2,
  deduction = 3,
}

export enum CouponState {
  canUse = 1,
  isUsed = 2,
  expired = 3,
}

export enum CouponSortType {
  expire = 1,
  newly = 2,
  /** The most valuable coupon comes first. */
  amount = 3,
}

/** Whether a list has the coupons that can be used, or those that are used or expired. */
export enum CouponStatus {
  canUse = 1,
  canNotUse = 2,
}

export interface CouponModel {
  readonly ticketId: number
  readonly type: CouponType
  /** The coupon's value in the server's words. */
  readonly typeName: string
  readonly title: string
  /** Absent for a coupon that never expires. */
  readonly expireTime?: Date
  readonly desc: string
  readonly state: CouponState
  readonly conditionDesc: string
  /** The price that remains with this coupon. Only has a meaning in the sheet for a payment. */
  readonly afterCouponCost: number
  readonly recommend: boolean
  /** The address of a page on which the coupon can be used. */
  readonly route?: string
}

const typeOf = enumLookup<CouponType>(CouponType)
const stateOf = enumLookup<CouponState>(CouponState)

export const toCouponModel = (item: CouponItem): CouponModel => ({
  ticketId: item.ticketId,
  type: typeOf(item.ticketType) ?? CouponType.free,
  typeName: item.ticketTypeName,
  title: item.ticketTitle,
  expireTime: item.expireTime?.seconds ? timestampDate(item.expireTime) : undefined,
  desc: item.ticketDesc,
  state: stateOf(item.ticketState) ?? CouponState.canUse,
  conditionDesc: item.conditionDesc ?? '',
  afterCouponCost: roundAmount(item.afterCouponYuabao ?? 0),
  recommend: item.recommend,
  route: item.route || undefined,
})

const dayMs = 24 * 60 * 60 * 1000

/** The number of whole days from now. 0 means that the coupon expires today. */
export function getRemainingDays(expireTime: Date): number {
  const days = Math.trunc((expireTime.getTime() - Date.now()) / dayMs)
  // The date is shown beside the number. So a coupon that expires tomorrow never has 0 days, even if less than 24 hours
  // are left.
  return days === 0 && expireTime > endOfToday() ? 1 : days
}
